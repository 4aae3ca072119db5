#pragma once
// Rectangles of display objects, and marker rectangles in art.
#include <map>

#include "runtime/display/node.h"

class Rectanger {
 public:
  Rectanger() = delete;
  // Returns the outlines of the children whose names begin with `preName`, in the target's space. `remove`: also
  // removes these children.
  static std::map<std::string, Rect> pickUpRect(const Ref<Container>& target, const std::string& preName = "rect_",
                                                bool remove = false);
  static Rect dis2Rect(const Ref<Node>& dis);     // the display object's position and size
  static Rect absDis2Rect(const Ref<Node>& dis);  // the bounds of everything on the stage, in the coordinates of `dis`
};
