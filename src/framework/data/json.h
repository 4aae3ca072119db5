#pragma once
// Writes values as JSON, for files, saves, requests and the log. Value::parse() reads them.
#include "runtime/core/value.h"

class Json {
 public:
  static std::string encode(const Value& value, bool format = false);  // `format`: indented by two blanks per level
  static Value toObject(const Value& value);                           // a deep copy as plain data
  // Returns JSON for the log, without tokens, passwords and similar values. For other texts, returns only the length.
  static std::string loggable(const std::string& text);
};
