#pragma once
// All texts are UTF-8. Code that counts characters works on code points.
#include <string>

std::u32string fromUtf8(const std::string& text);  // each invalid byte becomes U+FFFD
std::string toUtf8(const std::u32string& text);
std::string toUtf8(char32_t character);
