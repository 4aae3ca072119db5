#pragma once
// Rectangles of displays, and the marker rectangles that art carries.
#include <map>

#include "runtime/display/node.h"

class Rectanger {
 public:
  Rectanger() = delete;
  // The outlines of the children whose names begin so, in the target's space. They stay unless told otherwise.
  static std::map<std::string, Rect> pickUpRect(const Ref<Container>& target, const std::string& preName = "rect_",
                                                bool remove = false);
  static Rect dis2Rect(const Ref<Node>& dis);     // position and size
  static Rect absDis2Rect(const Ref<Node>& dis);  // all that is on the stage, in the display's space
};
