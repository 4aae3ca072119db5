/*
 * Works on values whose fields are reached through Mapper, so plain maps and records are handled
 * alike. Deep copies and comparisons go through a written form, while clone() copies one level by
 * hand.
 */
#include "framework/data/object_util.h"

#include "framework/data/json.h"
#include "framework/data/serializer.h"
#include "runtime/core/codec.h"

Value ObjectUtil::tableToObject(const Value::List& arr, const std::string& mainKey) {
  auto table = Value::object({});
  for (auto& row : arr) table.set(Mapper::get(row, mainKey).text("null"), row);
  return table;
}

Value::List ObjectUtil::tableToArray(const Value& obj, const std::string& sort, int options, bool saveKey,
                                     const std::string& saveMainKey) {
  Value::List rows;
  if (obj.map())
    for (auto& [key, row] : obj.map()->rows()) {
      // Written before the sort, so `sort` may also name `saveMainKey`.
      if (saveKey) Mapper::set(row, saveMainKey, key);
      rows.push_back(row);
    }
  if (!sort.empty()) ArrayUtil::sortOn(rows, sort, options);
  return rows;
}

Value ObjectUtil::combineObject(const Value::List& paras) {
  auto all = Value::object({});
  for (auto& one : paras)
    if (one.map())
      for (auto& [key, value] : one.map()->rows()) all.set(key, value);
  return all;
}

Value ObjectUtil::deepClone(const Value& obj) { return Json::toObject(obj); }
// Goes through serialise() instead of JSON text. If the result can't be read back, returns null.
Value ObjectUtil::deepCloneObject(const Value& obj) { return deserialise(serialise(obj)).value_or(Value()); }

// Only nulls are filled: {a: null, b: 0} with the data {a: 1, b: 2} becomes {a: 1, b: 0}.
void ObjectUtil::cleanNull(const Value& data, const Value& target) {
  if (!data.map()) return;
  for (auto& [key, value] : data.map()->rows())
    if (Mapper::get(target, key).none()) Mapper::set(target, key, value);
}

Value ObjectUtil::clone(const Value& obj) {
  if (obj.kind() == Value::LIST) return obj.list();
  if (obj.map()) return std::make_shared<Value::Map>(*obj.map());
  auto object = obj.as<IFields>();
  // An object that doesn't list its fields is returned itself, not copied.
  if (!object) return obj;
  auto known = Serializer::getClassByObject(obj);
  auto copy = known ? known->make() : nullptr;
  // Null if the class isn't registered, because only the registry can make a new object of it.
  if (!copy) return {};
  for (auto& field : Mapper::getVariablesMapObj(*object).map()->rows())
    Mapper::set(copy, field.first, Mapper::get(obj, field.first));
  return copy;
}

// Relies on the order of the kinds in Value: null comes first, and lists, maps and objects come
// after the simple kinds.
bool ObjectUtil::isPrimitiveType(const Value& o) { return o.kind() > Value::NONE && o.kind() < Value::LIST; }
bool ObjectUtil::equals(const Value& a, const Value& b) { return serialise(a) == serialise(b); }
