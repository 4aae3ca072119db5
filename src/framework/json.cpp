/*
 * Delegates to the writer and parser of Value; toObject() copies by chaining the two.
 */
#include "framework/json.h"

std::string Json::encode(const Value& value, bool format) { return value.json(format ? 2 : -1); }
Value Json::decode(const std::string& text, const std::string& name) { return Value::parse(text, name); }
Value Json::toObject(const Value& value) { return decode(encode(value)); }
