#pragma once
// Steps toward a point, and the marker points that art carries.
#include <map>

#include "runtime/display/node.h"

class Pointer {
 public:
  Pointer() = delete;
  // By `length` toward the target, away from it when negative; the target itself when that is no farther away.
  static Point Point2Point(Point point, Point targetPoint, double length);
  static void Display2Point(const Ref<Node>& dis, Point targetPoint, double length);
  // The places of the children whose names begin so, by name. Markers are taken out unless told otherwise.
  static std::map<std::string, Point> pickUpPoint(const Ref<Container>& target, const std::string& preName = "point_",
                                                  bool remove = true);
};
