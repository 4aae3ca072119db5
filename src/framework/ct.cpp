/*
 * Times nested stretches of code with a stack of start times, and turns function signatures into
 * short names for the log.
 */
#include "framework/ct.h"

#include <chrono>
#include <vector>

double CT::now() {
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

bool CT::scan(const std::string& label, int minMS) {
  static std::vector<double> starts;
  if (label.empty()) {
    starts.push_back(now());
    return false;
  }
  int elapsed = 0;
  if (!starts.empty()) {
    elapsed = int(now() - starts.back());
    // Removed before the duration is checked, so that the enclosing measurement finds its own
    // start even if this one isn't logged.
    starts.pop_back();
  }
  if (elapsed < minMS) return false;
  noteLine("[scan]", label, ":", elapsed, "ms");
  return true;
}

void CT::traceObj(const Value& object, Place from) {
  if (ZorbSetting::traceMode) logLine("[" + nameOf(from.function_name()) + "]", object.json());
}

std::string CT::nameOf(std::string function) {
  // Removes the parameters and "[with T = …]".
  function.resize(std::min(function.find_first_of("([;"), function.size()));
  while (!function.empty() && (function.back() == ' ' || function.back() == ']')) function.pop_back();
  // If there is no return type, npos + 1 is 0 and nothing is removed.
  function.erase(0, function.find_last_of(" &*") + 1);  // removes the return type
  // Only the last "::" is replaced: "ui::Table::load" becomes "ui::Table/load".
  if (auto method = function.rfind("::"); method != std::string::npos) function.replace(method, 2, "/");
  return function + "()";
}
