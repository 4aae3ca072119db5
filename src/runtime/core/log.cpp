#include "runtime/core/log.h"

#include <cxxabi.h>

#include <cstdio>
#include <cstdlib>
#include <memory>

std::function<void(const std::string& line, bool fault)> logListener;

void writeLog(const std::string& line, bool fault) {
  auto wish = getenv("KEEPER_LOG");
  if (fault || (wish && wish == std::string_view("all"))) fprintf(stderr, "%s\n", line.c_str());
  if (logListener) logListener(line, fault);
}

std::string loggable(const std::string& name, const std::string& value) {
  std::string lower = name;
  for (char& c : lower) c = char(tolower(uint8_t(c)));
  for (auto secret : {"token", "password", "pwd", "secret", "idcard", "idnumber", "giftcode"})
    if (lower.find(secret) != std::string::npos) return "***";
  // "random" is secret, too: it proves to the server that a request comes from the game.
  return lower.ends_with("key") || lower == "random" ? "***" : value;
}

std::string className(const std::type_info& type) {
  std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), free);
  return name ? name.get() : type.name();
}
