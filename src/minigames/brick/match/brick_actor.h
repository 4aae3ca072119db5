#pragma once
// The base of everything on the field that can hit or be hit. BrickGround owns these objects.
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
  bool gone = false;  // true once the object has left play; BrickGround removes it at the end of the frame

  Point centre() const { return {hitrect.x + hitrect.width / 2, hitrect.y + hitrect.height / 2}; }
};
