#pragma once
// Collects what the program logs while a LogLines object exists:
//   LogLines log;  …  EXPECT_TRUE(log.contains("bad.xml:2: ")) << log.text();
#include <algorithm>
#include <string>
#include <vector>

#include "runtime/core/log.h"

class LogLines {
 public:
  enum Kind { FAULTS, ALL };  // FAULTS: only lines that report an error
  explicit LogLines(Kind kind = FAULTS) {
    logListener = [this, kind](const std::string& line, bool fault) {
      if (fault || kind == ALL) lines.push_back(line);
    };
  }
  ~LogLines() { logListener = nullptr; }
  LogLines(const LogLines&) = delete;

  // Returns the lines that contain one of the parts.
  std::string linesWith(std::initializer_list<std::string_view> parts) const {
    std::string all;
    for (auto& line : lines)
      if (std::ranges::any_of(parts, [&](auto part) { return line.find(part) != line.npos; })) all += line + "\n";
    return all;
  }
  std::string text() const { return linesWith({""}); }
  bool contains(std::string_view part) const { return !linesWith({part}).empty(); }

  std::vector<std::string> lines;
};
