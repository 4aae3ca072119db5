#pragma once
// JSON text of values and back. The game's own files, saves and requests all go through here.
#include "runtime/value.h"

class Json {
 public:
  static std::string encode(const Value& value, bool format = false);  // format: two blanks a level
  // None, and one log line with `name` and line, for a text that isn't JSON.
  static Value decode(const std::string& text, const std::string& name = "JSON");
  static Value toObject(const Value& value);  // a deep copy as plain data
  // For the log: the text without its tokens, passwords and the like; of other texts than JSON only the length.
  static std::string loggable(const std::string& text);
};
