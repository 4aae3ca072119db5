#pragma once
// Classes by name, and whole graphs of values as plain data that keeps shared and circular references. Savable records
// use the simpler form of VuObject.
#include <optional>

#include "runtime/core/fields.h"
#include "runtime/core/log.h"

class Serializer {
 public:
  struct Class {
    std::string name;
    Ref<Object> (*make)();
  };
  // What outside data may name. Each folder lists its classes once, at start-up: Serializer::regist<SettingVo>().
  template <class... T>
  static void regist() {
    (regist({className(typeid(T)), [] { return Ref<Object>(::make<T>()); }}), ...);
  }
  static std::string getNameClass(const Value& value);
  static const Class* getClassByName(const std::string& name);  // none, and a log line, for an unknown one
  static const Class* getClassByObject(const Value& value);

  static Value toSerializableObject(const Value& value);
  static Value toOriginalObject(const Value& data);  // none for what can't be read, and a log line
  static Value clone(const Value& value);            // in depth; what was shared stays shared

  // As Base64 text. The readers skip what is no digit; the last two give none for damaged data.
  static std::string base64EncodeObject(const Value& value);
  static std::string base64EncodeString(const std::string& text);
  static std::string base64DecodeString(const std::string& text);  // UTF-16 too, when it begins with its mark
  static std::string compress(const std::string& text);
  static Value base64DecodeObject(const std::string& text);
  static std::optional<std::string> decompress(const std::string& text);

 private:
  static void regist(Class one);
};
