#pragma once
// The log. Each call writes one line, with blanks between its items. logLine() reports errors and always writes to
// stderr. noteLine() reports what happens, and writes to stderr only with KEEPER_LOG=all. Never log secrets.
#include <functional>
#include <sstream>
#include <string>
#include <typeinfo>

// If set, this function also receives every line of the log, whatever KEEPER_LOG is.
extern std::function<void(const std::string& line, bool fault)> logListener;

void writeLog(const std::string& line, bool fault = true);
// Returns the value, or "***" if its name suggests a token, password, key, id number or gift code.
std::string loggable(const std::string& name, const std::string& value);
std::string className(const std::type_info& type);  // returns the readable name of a class, for messages
template <class T>
std::string className(const T& object) {
  return className(typeid(object));
}

template <class... Items>
std::string spaced(const Items&... items) {
  std::ostringstream line;
  const char* gap = "";
  ((line << gap << items, gap = " "), ...);
  return line.str();
}
template <class... Items>
void logLine(const Items&... items) {
  writeLog(spaced(items...));
}
template <class... Items>
void noteLine(const Items&... items) {
  writeLog(spaced(items...), false);
}
