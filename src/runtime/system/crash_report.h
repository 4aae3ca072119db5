#pragma once
// A crash tells on the terminal what was being done, and the way there with file and line. (Sanitizers bring a report
// of their own.) A machine without addr2line gets the command that tells the way where there is one.
#include <functional>
#include <string>

void reportCrashes(std::function<std::string()> during);
