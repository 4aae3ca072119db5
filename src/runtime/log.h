#pragma once
// The log: one line a call, its items separated by blanks. Players never see it; never put secrets into it.
#include <functional>
#include <sstream>
#include <string>
#include <typeinfo>

// Where lines go besides stderr; tests read them here. None by default.
extern std::function<void(const std::string& line)> logListener;

void writeLog(const std::string& line);
// What the log may show of a named value: nothing of tokens, passwords, keys, id numbers and gift codes.
std::string loggable(const std::string& name, const std::string& value);
std::string className(const std::type_info& type);  // readable, for messages

template <class... Items>
void logLine(const Items&... items) {
  std::ostringstream line;
  const char* gap = "";
  ((line << gap << items, gap = " "), ...);
  writeLog(line.str());
}
