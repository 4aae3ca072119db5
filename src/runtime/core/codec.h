#pragma once
// Bytes in other forms. What can't be decoded gives none, never half a result.
#include <optional>
#include <string>
#include <vector>

#include "runtime/core/value.h"

std::string base64(const std::string& bytes);
int base64Digit(char c);                                         // its value; −1 for what is none
std::optional<std::string> fromBase64(const std::string& text);  // blanks and line breaks are skipped
std::string deflate(const std::string& bytes);                   // zlib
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

struct ZipEntry {
  std::string name;  // as written in the archive: give it to File::child, which keeps it inside
  std::string bytes;
};
std::optional<std::vector<ZipEntry>> readZip(const std::string& bytes, size_t limit = 1u << 30);

struct XmlNode {
  std::string name, text;  // the text of all its text parts, without blanks at both ends
  int line = 0;
  std::vector<std::pair<std::string, std::string>> attributes;
  std::vector<XmlNode> children;
  std::string attribute(const std::string& key, const std::string& otherwise = {}) const;
  const XmlNode* child(const std::string& childName) const;
};
std::optional<XmlNode> readXml(const std::string& text, const std::string& name);  // logs name and line
