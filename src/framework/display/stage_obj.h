#pragma once
// An object in a simple arcade game, with a rectangle for collisions. It takes no input.
#include "framework/display/vu_sprite.h"

class StageObj : public VuSprite, public IReset {
 public:
  explicit StageObj(Rect rect) : rect(rect), hitrect{0, 0, rect.width, rect.height} {}

  Rect rect;     // the rectangle for collisions, relative to this object's origin
  Rect hitrect;  // the rectangle for collisions in the parent's space; calculated by updateRect()

  void reset() override;
  void updateRect();  // calculates `hitrect`, at most once per frame; a move after that counts from the next frame on
  bool hittestObj(const StageObj& other) const { return hittestRect(other.hitrect); }
  bool hittestRect(const Rect& other) const;  // rectangles that only touch don't collide
  bool hittestPoint(Point point) const { return hitrect.contains(point); }
  double getCenterDis(const StageObj& other) const { return getRectDis(other.hitrect); }
  double getRectDis(const Rect& other) const;  // returns the distance between the centres
  void setInCenter(Node& view) const;
  void setStageObjInCenter(StageObj& view) const;  // moves `view` so that the centres match

 protected:
  void created() override;
  virtual void updateRectBufFuntion();
};
