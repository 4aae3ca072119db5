#pragma once
// Moves towards a point, and reads marker points in art.
#include <map>

#include "runtime/display/node.h"

class Pointer {
 public:
  Pointer() = delete;
  // Returns the point `length` closer to the target, or the target if it isn't farther away. A negative length leads
  // away.
  static Point Point2Point(Point point, Point targetPoint, double length);
  static void Display2Point(const Ref<Node>& dis, Point targetPoint, double length);
  // Returns the positions of the children whose names begin with `preName`, by name. Removes these markers unless
  // `remove` is false.
  static std::map<std::string, Point> pickUpPoint(const Ref<Container>& target, const std::string& preName = "point_",
                                                  bool remove = true);
};
