#pragma once
// Directions. 0 points right, positive angles turn clockwise: 90 points down.
#include "runtime/core/geometry.h"

class Angler {
 public:
  Angler() = delete;
  static double getP2P(double x2, double y2, double x1 = 0, double y1 = 0);       // from 1 to 2, in degrees
  static double getP2PAngle(double x2, double y2, double x1 = 0, double y1 = 0);  // the same in radians
  // `dis` away in that direction, in degrees; yscale flattens the way down.
  static Point getPointByRotation(double x, double y, double rotation, double dis, double yscale = 1);
};
