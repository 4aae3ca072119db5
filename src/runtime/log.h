#pragma once
// The log: one line a call, its items separated by blanks. Players never see it; never put secrets into it.
#include <functional>
#include <sstream>
#include <string>
#include <typeinfo>

// Where lines go besides stderr; tests read them here. None by default.
extern std::function<void(const std::string& line)> logListener;

void writeLog(const std::string& line);
std::string className(const std::type_info& type);  // readable, for messages

template <class... Items>
void logLine(const Items&... items) {
  std::ostringstream line;
  const char* gap = "";
  ((line << gap << items, gap = " "), ...);
  writeLog(line.str());
}
