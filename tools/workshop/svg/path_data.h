#pragma once
// The "d" of an SVG path.
#include <string_view>

#include "runtime/pixels/drawing.h"

// Numbers as SVG writes them: separated by blanks, commas or nothing ("10-5.5.2").
class NumberList {
 public:
  explicit NumberList(std::string_view text) : text_(text) {}
  bool next(double& number);
  bool flag(bool& on);  // 0 or 1, the next digit may follow at once
  char letter();        // 0 when a number or the end comes first
  bool done();

 private:
  void skip();
  std::string_view text_;
};

// Adds what it can read; false when something is wrong with the rest.
bool readPath(std::string_view data, Path& into);
