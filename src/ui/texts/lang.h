#pragma once
// Translates texts for the player. In the code they are written in simplified Chinese:
//   lang("错误[{0}]", code)
#include "runtime/core/value.h"

// Returns the translation of `content`, or `content` itself if the table has none. Then replaces {0}, {1}, … one after
// the other. Placeholders without an argument stay as they are.
std::string lang(const std::string& content, std::initializer_list<Value> args);
template <class... A>
std::string lang(const std::string& content, const A&... args) {
  return lang(content, std::initializer_list<Value>{Value(args)...});
}
