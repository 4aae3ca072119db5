/*
 * Saves records as plain maps and restores them. toVuObj() and readVuObj() handle single values:
 * records convert themselves field by field, and convert() passes the members of lists and maps
 * back to the same function, so nesting of any depth is covered. The class name in a map decides
 * whether it is read as a record or as a plain map.
 */
#include "framework/data/vu_object.h"

#include "framework/data/json.h"
#include "framework/data/serializer.h"

// Returns a copy of the value with every part converted by `one`. Lists and maps are new. Other objects become null.
static Value convert(const Value& value, Value (*one)(const Value&)) {
  if (value.kind() == Value::LIST) {
    return listOf(value.list(), [&](auto& element) { return one(element); });
  }
  auto form = Value::object({});
  if (value.map()) {
    for (auto& [key, member] : value.map()->rows()) form.set(key, one(member));
  } else if (auto map = value.as<ObjectMap>()) {
    // Keys become texts here, so the map is read back as a plain map, not as an ObjectMap.
    for (auto& [key, member] : map->rows) form.set(key.text(), one(member));
  } else {
    return value.kind() == Value::OBJECT ? Value() : value;
  }
  return form;
}

Value VuObject::toVuObj(const Value& value) {
  auto record = value.as<ISerial>();
  return record ? record->toObject() : convert(value, toVuObj);
}

Value VuObject::readVuObj(const Value& data) {
  auto& name = data[CLASS_NAME];
  if (name.none()) return convert(data, readVuObj);
  auto known = Serializer::getClassByName(name.text());
  auto object = known ? known->make() : nullptr;
  auto record = std::dynamic_pointer_cast<ISerial>(object);
  // Null if the class is unknown, or if its objects can't read a saved form.
  if (!record) return {};
  record->readObject(data);
  return object;
}

Value VuObject::toObject() {
  auto form = Value::object({});
  form.set(CLASS_NAME, className(*this));
  for (auto& field : fieldsOf(*this).all)
    if (field.type->write) form.set(std::string(field.name), toVuObj(field.type->write(field.at)));
  return form;
}

void VuObject::readObject(const Value& data) {
  // Data that isn't a map, such as the result of an unreadable JSON text, leaves the record as it
  // was.
  if (!data.map()) return;
  auto map = fieldsOf(*this);
  for (auto& [key, value] : data.map()->rows())
    if (auto field = map.find(key); field && field->type->read) field->type->read(field->at, readVuObj(value));
}

std::string VuObject::toJson() { return Json::encode(toObject()); }
void VuObject::readJson(const std::string& text) { readObject(Value::parse(text)); }
