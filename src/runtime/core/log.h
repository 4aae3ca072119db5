#pragma once
// The log: one line a call, its items separated by blanks. logLine() tells what went wrong, and always reaches stderr;
// noteLine() what happens, and does so only with KEEPER_LOG=all. Never put secrets into either.
#include <functional>
#include <sstream>
#include <string>
#include <typeinfo>

// Where all lines go besides, whatever KEEPER_LOG says. None by default.
extern std::function<void(const std::string& line, bool fault)> logListener;

void writeLog(const std::string& line, bool fault = true);
// What the log may show of a named value: nothing of tokens, passwords, keys, id numbers and gift codes.
std::string loggable(const std::string& name, const std::string& value);
std::string className(const std::type_info& type);  // readable, for messages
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
