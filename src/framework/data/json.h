#pragma once
// Values as JSON text, for files, saves, requests and the log. Value::parse() reads them back.
#include "runtime/core/value.h"

class Json {
 public:
  static std::string encode(const Value& value, bool format = false);  // format: two blanks a level
  static Value toObject(const Value& value);                           // a deep copy as plain data
  // For the log: the text without its tokens, passwords and the like; of other texts than JSON only the length.
  static std::string loggable(const std::string& text);
};
