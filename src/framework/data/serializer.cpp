/*
 * Turns a graph of values into plain maps and back. Writer gives every list, map and object a
 * number when it first meets it, and writes only a reference to that number afterwards. Reader
 * keeps what it creates under the same numbers, so shared and circular references lead to one
 * object again. This works only while both walk the graph in the same order. Classes are made by
 * name from one table, which must be filled before records are read. The Base64 functions share a
 * tolerant decoder.
 */
#include "framework/data/serializer.h"

#include "runtime/core/codec.h"
#include "runtime/core/mapper.h"
#include "runtime/core/utf8.h"

namespace {
constexpr const char *CLASS = "___className", *ID = "___id", *REFERENCE = "___idRef", *VALUE = "___value",
                     *ORDER = "___propertiesOrder";
constexpr const char *DATE = "Date", *MAP = "ObjectMap";
constexpr std::string_view TYPED_LIST = "TypedList.", XML = "XML";

// The table is created at first use, so a class can be registered before the other globals of the
// program are ready.
std::unordered_map<std::string, Serializer::Class>& classes() {
  static std::unordered_map<std::string, Serializer::Class> all;
  return all;
}

// Writes one graph. The numbers count only within one Writer, so each graph needs its own.
class Writer {
 public:
  Value write(const Value& value) {
    // Nulls, flags, numbers and texts are written bare, without a record around them.
    if (value.kind() < Value::LIST) return value;
    auto record = Value::object({});
    record.set(CLASS, Serializer::getNameClass(value));
    if (auto date = value.as<DateValue>()) {
      // Dates and XML get no number: each occurrence is written in full.
      record.set(VALUE, date->ms);
      return record;
    }
    if (auto xml = value.as<XmlValue>()) {
      record.set(VALUE, xml->text);
      return record;
    }
    auto object = value.as<Object>();
    // Identity is the address of the object, the map or the list, not its contents. Two equal
    // lists stay two lists.
    const void* self = object ? object.get() : value.map() ? static_cast<const void*>(value.map()) : &value.list();
    // The number is stored before the contents are written, which ends cycles: a list that
    // contains itself gets the ID "1", and its element becomes a reference to "1".
    auto [known, fresh] = ids_.try_emplace(self, std::to_string(ids_.size() + 1));
    if (fresh) met_.push_back(value);
    record.set(fresh ? ID : REFERENCE, known->second);

    auto map = value.as<ObjectMap>();
    auto typed = value.as<TypedList>();
    auto one = [this](auto& element) { return write(element); };
    if (map || typed || value.kind() == Value::LIST) {
      // The braces guarantee that the key is written before the value. Reader relies on this
      // order.
      if (fresh && map)
        record.set(VALUE, listOf(map->rows, [&](auto& row) { return Value::List{one(row.first), one(row.second)}; }));
      else if (fresh)
        record.set(VALUE, listOf(typed ? typed->elements : value.list(), one));
      return record;
    }
    Value::List parts;
    if (fresh) {
      // An object that doesn't list its fields gives a record without any.
      auto names = object ? fieldNames(*object) : keys(*value.map());
      for (auto& name : names) record.set(name.text(), write(Mapper::get(value, name.text())));
      parts = std::move(names);
    }
    // Tells Reader which entries are fields, and in which order to set them. It is empty in a
    // reference.
    record.set(ORDER, parts);
    return record;
  }

 private:
  static Value::List keys(const Value::Map& map) {
    Value::List names;
    for (auto& row : map.rows()) names.push_back(row.first);
    return names;
  }
  static Value::List fieldNames(Object& object) {
    auto listed = dynamic_cast<IFields*>(&object);
    return listed ? keys(*Mapper::getVariablesMapObj(*listed).map()) : Value::List();
  }
  std::unordered_map<const void*, std::string> ids_;
  // Keeps all written values alive. Some lists exist only while a field is read. If such a list were freed, the next
  // one could get the same address, and would be mistaken for it.
  Value::List met_;
};

// Rebuilds one graph. Each container is stored in `known_` before its contents are read, so that
// they can refer back to it.
class Reader {
 public:
  Value read(const Value& data) {
    if (data.kind() < Value::LIST) return data;
    // A reference to an unknown number gives null, because the lookup inserts an empty value.
    if (auto reference = data[REFERENCE].text(); !reference.empty()) return known_[reference];
    auto name = data[CLASS].text();
    auto id = data[ID].text();
    auto& content = data[VALUE];
    if (name == "null" || name == "void" || name == "undefined") return {};
    if (name == DATE) return make<DateValue>(content.num());
    if (name.starts_with(XML)) return make<XmlValue>(name, content.text());
    if (name == MAP) {
      auto result = make<ObjectMap>();
      known_[id] = result;
      for (auto& row : content.list()) {
        // Read in its own statement before the value, because the value may refer to an object
        // that first appears in the key.
        auto key = read(row[0]);
        result->rows.emplace_back(key, read(row[1]));
      }
      return result;
    }
    if (name.starts_with(TYPED_LIST)) {
      auto result = make<TypedList>(name.substr(TYPED_LIST.size()));
      known_[id] = result;
      for (auto& element : content.list()) result->elements.push_back(read(element));
      return result;
    }
    if (name == "Array") {
      Value result = Value::List();
      known_[id] = result;  // stored first, because the elements may refer to the list
      for (auto& element : content.list()) result.sharedList()->push_back(read(element));
      return result;
    }
    Value result = name == "Object" ? Value::object({}) : fresh(name);
    known_[id] = result;
    // Follows the written order, so an object is read in full before later fields refer to it.
    for (auto& key : data[ORDER].list()) Mapper::set(result, key.text(), read(data[key.text()]));
    return result;
  }

 private:
  // Returns null for a record without a name or with an unregistered one. Both cases are logged.
  static Value fresh(const std::string& name) {
    if (name.empty()) logLine("【Serializer】 a record without", CLASS);
    auto known = name.empty() ? nullptr : Serializer::getClassByName(name);
    return known ? Value(known->make()) : Value();
  }
  std::unordered_map<std::string, Value> known_;
};

// Decodes up to a "=" that ends a group. Skips invalid characters.
std::string bytesOf(const std::string& text) {
  std::string bytes;
  uint32_t read = 0;
  int digits = 0;
  for (char c : text) {
    int digit = base64Digit(c);
    // A "=" after fewer than two digits of a group can't end it, and is skipped like other invalid
    // characters.
    if (c == '=' && digits % 4 >= 2) break;
    if (digit < 0) continue;
    read = read << 6 | uint32_t(digit);
    // Every digit but the first of a group completes a byte, so missing "=" at the end does no
    // harm. In "TWE=", the second digit gives 1238 >> 4 = 77, "M", and the third gives "a". Older
    // bits leave `read` at the top and are not needed again.
    if (++digits % 4 != 1) bytes += char(read >> ((4 - digits % 4) % 4 * 2));
  }
  return bytes;
}

// Converts UTF-16 to UTF-8. `bigEnd` tells which byte of a unit comes first, and also serves as
// the offset 0 or 1 of the low byte.
std::string fromUtf16(const std::string& bytes, bool bigEnd) {
  std::string text;
  auto unit = [&](size_t at) -> uint32_t {
    // Past the end there is no unit. The 0 can't complete a pair, so a first half at the end
    // counts as single.
    if (at + 1 >= bytes.size()) return 0;
    return uint32_t(uint8_t(bytes[at + !bigEnd])) << 8 | uint8_t(bytes[at + bigEnd]);
  };
  // Starts after the byte order mark. An odd last byte is ignored.
  for (size_t at = 2; at + 1 < bytes.size(); at += 2) {
    uint32_t code = unit(at), next = unit(at + 2);
    if (code >> 10 == 0xD800 >> 10 && next >> 10 == 0xDC00 >> 10) {
      // Joins the two halves of a pair: D83D and DE00 give 0x10000 + 0xF600 = 0x1F600. Single
      // halves become the replacement character U+FFFD below.
      code = 0x10000 + ((code & 0x3FF) << 10 | (next & 0x3FF));
      at += 2;
    } else if (code >> 11 == 0xD800 >> 11)
      code = 0xFFFD;
    text += toUtf8(char32_t(code));
  }
  return text;
}
}  // namespace

std::vector<XmlNode> XmlValue::nodes() const {
  // XML allows only one root, so the text is wrapped in one. This way, several nodes side by side
  // can be read.
  auto all = readXml("<all>" + text + "</all>", kind);
  return all ? all->children : std::vector<XmlNode>();
}

// A class registered again replaces the earlier entry. The key is a copy of the name, made before
// `one` is moved.
void Serializer::regist(Class one) { classes()[one.name] = std::move(one); }

std::string Serializer::getNameClass(const Value& value) {
  switch (value.kind()) {
    case Value::NONE:
      return "null";
    case Value::FLAG:
      return "Boolean";
    case Value::WHOLE:
    case Value::REAL:
      // Goes by the number, not by its kind: 2.0 is "int", 2.5 is "Number".
      return value.num() == value.whole() ? "int" : "Number";
    case Value::TEXT:
      return "String";
    case Value::LIST:
      return "Array";
    case Value::MAP:
      return "Object";
    default: {
      if (value.as<DateValue>()) return DATE;
      if (auto xml = value.as<XmlValue>()) return xml->kind;
      if (auto typed = value.as<TypedList>()) return std::string(TYPED_LIST) + typed->type;
      // ObjectMap also ends up here. Its class name must equal MAP, or Reader won't recognise it.
      auto& object = *value.as<Object>();
      return className(object);
    }
  }
}
const Serializer::Class* Serializer::getClassByName(const std::string& name) {
  auto known = classes().find(name);
  if (known != classes().end()) return &known->second;
  logLine("【Serializer】 no class is registered as", name);
  return nullptr;
}
const Serializer::Class* Serializer::getClassByObject(const Value& value) {
  return getClassByName(getNameClass(value));
}

Value Serializer::toSerializableObject(const Value& value) { return Writer().write(value); }
Value Serializer::toOriginalObject(const Value& data) { return Reader().read(data); }
Value Serializer::clone(const Value& value) { return toOriginalObject(toSerializableObject(value)); }

// Uses serialise(), not the records of Writer, so only base64DecodeObject() is its counterpart.
// Null gives an empty text.
std::string Serializer::base64EncodeObject(const Value& value) {
  if (!value.none()) return base64(serialise(value));
  logLine("null can't be serialised");
  return {};
}
Value Serializer::base64DecodeObject(const std::string& text) {
  auto value = deserialise(bytesOf(text));
  if (!value) logLine("【Serializer】 the text holds no value");
  return value.value_or(Value());
}
std::string Serializer::base64EncodeString(const std::string& text) { return base64(text); }
// Removes the byte order mark of UTF-8. Without any mark, the bytes are returned unchanged.
std::string Serializer::base64DecodeString(const std::string& text) {
  auto bytes = bytesOf(text);
  if (bytes.starts_with("\xEF\xBB\xBF")) return bytes.substr(3);
  if (bytes.starts_with("\xFE\xFF")) return fromUtf16(bytes, true);
  return bytes.starts_with("\xFF\xFE") ? fromUtf16(bytes, false) : bytes;
}
std::string Serializer::compress(const std::string& text) { return base64(deflate(text)); }
std::optional<std::string> Serializer::decompress(const std::string& text) { return inflate(bytesOf(text)); }
