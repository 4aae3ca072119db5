/*
 * Escapes file paths byte by byte, so that "é" in UTF-8 becomes "%C3%A9", and shortens addresses
 * for the log.
 */
#include "runtime/system/web_address.h"

#include <algorithm>
#include <cctype>
#include <cstdint>
#include <cstdio>
#include <cstring>

std::string pathInAddress(const std::string& path) {
  std::string escaped;
  for (auto byte : path) {
    char code[4];
    snprintf(code, sizeof code, "%%%02X", uint8_t(byte));
    bool plain = isalnum(uint8_t(byte)) || strchr("-._~/", byte);
    escaped += plain ? std::string(1, byte) : code;
  }
  return escaped;
}

std::string publicAddress(const std::string& url) {
  auto end = std::min(url.find_first_of("?#"), url.size());
  auto host = url.find("://");
  auto user = host == std::string::npos ? host : url.substr(0, url.find('/', host + 3)).rfind('@');
  return user >= end ? url.substr(0, end) : url.substr(0, host + 3) + url.substr(user + 1, end - user - 1);
}
