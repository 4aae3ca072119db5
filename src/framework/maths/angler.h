#pragma once
// Directions. 0 points right, and positive angles are clockwise, so 90 points down.
#include "runtime/core/geometry.h"

class Angler {
 public:
  Angler() = delete;
  static double getP2P(double x2, double y2, double x1 = 0, double y1 = 0);       // direction from 1 to 2, in degrees
  static double getP2PAngle(double x2, double y2, double x1 = 0, double y1 = 0);  // direction from 1 to 2, in radians
  // Returns the point at distance `dis` in this direction, in degrees. `yscale` scales the vertical distance.
  static Point getPointByRotation(double x, double y, double rotation, double dis, double yscale = 1);
};
