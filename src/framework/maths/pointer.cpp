/*
 * Computes steps along a straight line and collects named marker children from a container.
 */
#include "framework/maths/pointer.h"

Point Pointer::Point2Point(Point point, Point target, double length) {
  double dx = target.x - point.x, dy = target.y - point.y, distance = std::hypot(dx, dy);
  // Also covers a distance of 0, which would otherwise be a divisor below. From (0, 0) to (30, 40)
  // with length 10, the distance is 50 and the result (6, 8).
  if (distance <= std::abs(length)) return target;
  return {point.x + length / distance * dx, point.y + length / distance * dy};
}

void Pointer::Display2Point(const Ref<Node>& dis, Point target, double length) {
  Point to = Point2Point({dis->x, dis->y}, target, length);
  dis->x = to.x;
  dis->y = to.y;
}

std::map<std::string, Point> Pointer::pickUpPoint(const Ref<Container>& target, const std::string& preName,
                                                  bool remove) {
  std::map<std::string, Point> found;
  // Held in a local variable because removeChild() changes the container during the loop.
  auto children = target->children();
  for (auto& child : children) {
    if (!child->name.starts_with(preName)) continue;
    // Of several children with the same name, the last one visited counts.
    found[child->name] = {child->x, child->y};
    if (remove) target->removeChild(child);
  }
  return found;
}
