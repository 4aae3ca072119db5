#pragma once
// A thing in a simple arcade game, with a rectangle to hit. It takes no input.
#include "framework/display/vu_sprite.h"

class StageObj : public VuSprite, public IReset {
 public:
  explicit StageObj(Rect rect) : rect(rect), hitrect{0, 0, rect.width, rect.height} {}

  Rect rect;     // from its own origin
  Rect hitrect;  // in its parent; follows with updateRect()

  void reset() override;
  void updateRect();  // at most once a frame: a later move shows in the next one
  bool hittestObj(const StageObj& other) const { return hittestRect(other.hitrect); }
  bool hittestRect(const Rect& other) const;  // rectangles that only touch don't hit
  bool hittestPoint(Point point) const { return hitrect.contains(point); }
  double getCenterDis(const StageObj& other) const { return getRectDis(other.hitrect); }
  double getRectDis(const Rect& other) const;  // between the centres
  void setInCenter(Node& view) const;
  void setStageObjInCenter(StageObj& view) const;  // its centre on this one's

 protected:
  void created() override;
  virtual void updateRectBufFuntion();
};
