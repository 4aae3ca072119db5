#pragma once
// Bytes in other forms. What can't be decoded gives none, never half a result.
#include <optional>
#include <string>
#include <vector>

#include "runtime/core/value.h"

std::string base64(const std::string& bytes);
int base64Digit(char c);                                         // its value; −1 for what is none
std::optional<std::string> fromBase64(const std::string& text);  // blanks and line breaks are skipped
std::string deflate(const std::string& bytes, int effort = -1);  // zlib; 9 takes longest and packs best
std::optional<std::string> inflate(const std::string& bytes, size_t limit = 256u << 20);
std::string md5(const std::string& bytes);  // 32 hexadecimal digits
// AES-256-SIV under a key derived from the text. Equal bytes give equal ones, so that packed content can be compared;
// bytes that were changed, or enciphered under another key, give none.
std::string encipher(const std::string& bytes, const std::string& key);
std::optional<std::string> decipher(const std::string& bytes, const std::string& key);

// Plain data as bytes, for stores and files; objects as maps of their fields. Equal values give equal bytes, for which
// the keys of maps are sorted; `keepOrder` leaves them as they stand.
std::string serialise(const Value& value, bool keepOrder = false);
std::optional<Value> deserialise(const std::string& bytes);
