#pragma once
// Finds classes by name, and converts whole graphs of values to plain data, including shared and circular references.
// Saved records use the simpler format of VuObject.
#include <optional>

#include "runtime/core/fields.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"

// Kinds of data that Value doesn't support directly, but that records of other programs may contain.
struct DateValue : Object {
  explicit DateValue(double ms = 0) : ms(ms) {}
  double ms;  // milliseconds since 1970
};
struct XmlValue : Object {
  XmlValue(std::string kind, std::string text) : kind(std::move(kind)), text(std::move(text)) {}
  std::string kind;  // XML, XMLList, XMLNode or XMLAttribute
  std::string text;
  std::vector<XmlNode> nodes() const;  // empty for a plain text, or if the text isn't XML
};
struct ObjectMap : Object {
  std::vector<std::pair<Value, Value>> rows;  // keys may be objects
};
struct TypedList : Object {
  explicit TypedList(std::string type) : type(std::move(type)) {}
  std::string type;  // the class name of its elements
  Value::List elements;
};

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

  // Conversion to and from Base64. Decoding skips invalid characters. For damaged data, base64DecodeObject() returns
  // null, and decompress() returns nullopt.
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
