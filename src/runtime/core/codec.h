#pragma once
// Encodes, compresses and encrypts bytes. Functions with an optional result return nullopt if the input can't be
// decoded completely.
#include <optional>
#include <string>
#include <vector>

#include "runtime/core/value.h"

std::string base64(const std::string& bytes);
int base64Digit(char c);                                         // value of the digit, or −1 if it isn't one
std::optional<std::string> fromBase64(const std::string& text);  // skips blanks and line breaks
std::string deflate(const std::string& bytes, int effort = -1);  // zlib; effort 9 is the slowest and compresses best
std::optional<std::string> inflate(const std::string& bytes, size_t limit = 256u << 20);
std::string md5(const std::string& bytes);  // returns 32 hexadecimal digits
// AES-256-SIV with a key derived from the text `key`. Equal input gives equal output, so that packed content can be
// compared. decipher() returns nullopt if the bytes were changed or encrypted with another key.
std::string encipher(const std::string& bytes, const std::string& key);
std::optional<std::string> decipher(const std::string& bytes, const std::string& key);

// Converts plain data to bytes, for saves and files. Objects are written as maps of their fields. Equal values give
// equal bytes, because the keys of maps are sorted. With `keepOrder`, the keys stay in the order of the map instead.
std::string serialise(const Value& value, bool keepOrder = false);
std::optional<Value> deserialise(const std::string& bytes);
