#pragma once
// How fast a pointer moves, whatever the rate at which the machine tells where it is.
#include <vector>

#include "runtime/core/geometry.h"

class PointerSpeed {
 public:
  void press(Point at);  // begins anew
  void move(Point to);
  Point now() const;  // half the pixels that it moves in 50 ms; nothing once it rests

 private:
  struct Sample {
    double ms;
    Point at;
  };
  std::vector<Sample> samples_{{}};
};
