#include "runtime/core/mapper.h"

#include <cmath>

#include "runtime/core/log.h"

static bool isNumber(const Value& value) { return value.kind() == Value::WHOLE || value.kind() == Value::REAL; }

Value Mapper::getVariablesMapObj(IFields& target) {
  auto names = Value::object({});
  for (auto& field : fieldsOf(target).all)
    names.set(std::string(field.name), field.type->declared ? className(*field.type->declared) : field.type->name);
  return names;
}

Value Mapper::mapOf(IFields& source) {
  auto map = Value::object({});
  for (auto& field : fieldsOf(source).all)
    if (field.type->write) map.set(std::string(field.name), field.type->write(field.at));
  return map;
}

void Mapper::fillVariables(IFields& target, const Value& data, bool checkProperty) {
  if (!data.map()) return;
  auto map = fieldsOf(target);
  for (auto& [name, value] : data.map()->rows()) {
    auto field = map.find(name);
    if (!field && !checkProperty) logLine("【Mapper】", className(target), "has no field", name);
    if (field && field->type->read && !value.none()) field->type->read(field->at, value);
  }
}

void Mapper::fillParaments(IFields& target, IFields& source, bool fillNumberZero) {
  auto map = fieldsOf(target);
  for (auto& from : fieldsOf(source).all) {
    auto to = map.find(from.name);
    if (!to || !to->type->read || !from.type->write) continue;
    auto value = from.type->write(from.at);
    bool copied = isNumber(to->type->write(to->at))
                      ? !std::isnan(value.num(NAN)) && (value.num() != 0 || fillNumberZero)
                      : !value.none();
    if (copied) to->type->read(to->at, value);
  }
}

Value Mapper::get(const Value& owner, const std::string& name) {
  auto object = owner.as<IFields>();
  if (!object) return owner[name];
  auto map = fieldsOf(*object);
  auto field = map.find(name);
  return field && field->type->write ? field->type->write(field->at) : Value();
}

bool Mapper::has(const Value& owner, const std::string& name) {
  auto object = owner.as<IFields>();
  return object ? fieldsOf(*object).find(name) != nullptr : owner.map() && owner.map()->find(name);
}

bool Mapper::set(const Value& owner, const std::string& name, const Value& value) {
  if (owner.map()) {
    owner.set(name, value);
    return true;
  }
  auto object = owner.as<IFields>();
  if (!object) return false;
  auto map = fieldsOf(*object);
  auto field = map.find(name);
  if (field && field->type->read) field->type->read(field->at, value);
  return field && field->type->read;
}
