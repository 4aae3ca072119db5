#pragma once
// Finds classes by name, and converts whole graphs of values to plain data, including shared and circular references.
// Saved records use the simpler format of VuObject.
#include <optional>

#include "runtime/core/fields.h"
#include "runtime/core/log.h"

class Serializer {
 public:
  struct Class {
    std::string name;
    Ref<Object> (*make)();
  };
  // Registers the classes that outside data may name. Each folder does this once, at start-up:
  // Serializer::regist<SettingVo>().
  template <class... T>
  static void regist() {
    (regist({className(typeid(T)), [] { return Ref<Object>(::make<T>()); }}), ...);
  }
  static std::string getNameClass(const Value& value);
  static const Class* getClassByName(const std::string& name);  // returns null and logs the name if it is unknown
  static const Class* getClassByObject(const Value& value);

  static Value toSerializableObject(const Value& value);
  static Value toOriginalObject(const Value& data);  // returns null and logs the reason if the data can't be read
  static Value clone(const Value& value);            // a deep copy; shared references stay shared

  // Conversion to and from Base64. Decoding skips invalid characters. The last two return null or nullopt for damaged
  // data.
  static std::string base64EncodeObject(const Value& value);
  static std::string base64EncodeString(const std::string& text);
  // Also reads UTF-16, if the text begins with a byte order mark.
  static std::string base64DecodeString(const std::string& text);
  static std::string compress(const std::string& text);
  static Value base64DecodeObject(const std::string& text);
  static std::optional<std::string> decompress(const std::string& text);

 private:
  static void regist(Class one);
};
