#pragma once
// If the program crashes, prints what it was doing, and the call stack with files and lines. (Sanitizers print their
// own report.) If addr2line isn't installed, prints the command that shows the stack on a machine that has it.
#include <functional>
#include <string>

void reportCrashes(std::function<std::string()> during);

// Also writes the report to this file, which then only contains the latest one. For players who start the game without
// a terminal.
void saveCrashReports(const std::string& file);
