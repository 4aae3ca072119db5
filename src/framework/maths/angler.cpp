/*
 * Converts between offsets and directions with atan2, cos and sin. Angles come out between -180
 * and 180 degrees.
 */
#include "framework/maths/angler.h"

#include <numbers>

double Angler::getP2PAngle(double x2, double y2, double x1, double y1) { return std::atan2(y2 - y1, x2 - x1); }

double Angler::getP2P(double x2, double y2, double x1, double y1) {
  return getP2PAngle(x2, y2, x1, y1) * 180 / std::numbers::pi;
}

// From (0, 0) with rotation 90, dis 10 and yscale 0.5, the result is about (0, 5).
Point Angler::getPointByRotation(double x, double y, double rotation, double dis, double yscale) {
  double angle = rotation * std::numbers::pi / 180;
  return {x + std::cos(angle) * dis, y + std::sin(angle) * dis * yscale};
}
