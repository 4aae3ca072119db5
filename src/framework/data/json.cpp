/*
 * Copies values by way of JSON text, and masks secret members before a text reaches the log.
 */
#include "framework/data/json.h"

#include "runtime/core/log.h"

std::string Json::encode(const Value& value, bool format) { return value.json(format ? 2 : -1); }
Value Json::toObject(const Value& value) { return Value::parse(encode(value)); }

static Value withoutSecrets(const std::string& name, const Value& value) {
  if (value.kind() == Value::LIST) {
    // Elements inherit the list's name, so a list under a secret key is masked too.
    return listOf(value.list(), [&](auto& element) { return withoutSecrets(name, element); });
  }
  // The first call only tests whether the name is masked. If not, the value keeps its type.
  if (!value.map()) return ::loggable(name, "") == "" ? value : Value(::loggable(name, value.text()));
  auto map = Value::object({});
  for (auto& [key, member] : value.map()->rows()) map.set(key, withoutSecrets(key, member));
  return map;
}
std::string Json::loggable(const std::string& text) {
  bool json = text.starts_with('{') || text.starts_with('[');
  auto value = json ? Value::parse(text) : Value();
  return value.none() ? std::to_string(text.size()) + " bytes" : encode(withoutSecrets("", value));
}
