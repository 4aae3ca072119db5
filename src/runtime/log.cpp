/*
 * Writes log lines to stderr and to a listener if one is set.
 */
#include "runtime/log.h"

#include <cxxabi.h>

#include <cstdio>
#include <cstdlib>
#include <memory>

std::function<void(const std::string& line)> logListener;

void writeLog(const std::string& line) {
  fprintf(stderr, "%s\n", line.c_str());
  if (logListener) logListener(line);
}

std::string className(const std::type_info& type) {
  // The demangled name comes from malloc, hence free; if demangling fails, the raw name is used.
  std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), free);
  return name ? name.get() : type.name();
}
