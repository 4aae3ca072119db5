#pragma once
// Measures how fast a pointer moves, independently of how often the device reports its position.
#include <vector>

#include "runtime/core/geometry.h"

class PointerSpeed {
 public:
  void press(Point at);  // restarts the measurement
  void move(Point to);
  Point now() const;  // half the distance in px that it moves in 50 ms; zero once it rests

 private:
  struct Sample {
    double ms;
    Point at;
  };
  std::vector<Sample> samples_{{}};
};
