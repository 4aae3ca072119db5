#pragma once
// Measures how fast a pointer moves, independently of how often the device reports its position.
#include <vector>

#include "runtime/core/geometry.h"

class PointerSpeed {
 public:
  void press(Point at);  // restarts the measurement
  void move(Point to);
  Point now() const;  // half the distance in px that the pointer moves in 50 ms; zero if it rests

 private:
  struct Sample {
    double ms;
    Point at;
  };
  std::vector<Sample> samples_{{}};
};
