#pragma once
// A crash of a tool or a test tells what was being done, and the way there with file and line. (Sanitizers bring a
// report of their own.)
#include <functional>
#include <string>

void reportCrashes(std::function<std::string()> during);
