#pragma once
// The way of every text to the player: written in the code in simplified Chinese, shown in the target language.
//   lang("错误[{0}]", code)
#include "runtime/core/value.h"

// The table's text for `content`, or itself; then {0}, {1}… are filled, one after the other. What lacks its argument
// stays.
std::string lang(const std::string& content, std::initializer_list<Value> args);
template <class... A>
std::string lang(const std::string& content, const A&... args) {
  return lang(content, std::initializer_list<Value>{Value(args)...});
}
