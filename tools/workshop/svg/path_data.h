#pragma once
// Reads the attribute "d" of SVG paths.
#include <string_view>

#include "runtime/pixels/drawing.h"

// Numbers as SVG writes them: separated by blanks, commas or nothing ("10-5.5.2").
class NumberList {
 public:
  explicit NumberList(std::string_view text) : text_(text) {}
  bool next(double& number);
  bool flag(bool& on);  // reads 0 or 1; the next number may follow without a separator
  char letter();        // returns 0 if a number or the end comes next
  bool done();

 private:
  void skip();
  std::string_view text_;
};

// Adds the path up to the first error. Returns false if there is one.
bool readPath(std::string_view data, Path& into);
