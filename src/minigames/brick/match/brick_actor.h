#pragma once
// Whatever is on the field of a match and can be hit. The field keeps it.
#include "framework/display/stage_obj.h"

class BrickGround;

class BrickActor : public StageObj {
 public:
  BrickActor(BrickGround& ground, Rect rect, Point place) : StageObj(rect), ground(ground) {
    x = place.x;
    y = place.y;
    hitrect = {x + rect.x, y + rect.y, rect.width, rect.height};
  }

  BrickGround& ground;
  bool gone = false;  // has left play

  Point centre() const { return {hitrect.x + hitrect.width / 2, hitrect.y + hitrect.height / 2}; }
};
