#pragma once
// One hen of the runner game. Controls her clip and her shadow, which are part of the field's drawing.
#include "runtime/core/geometry.h"
#include "runtime/core/object.h"

class Clip;
class Node;

class MiniGame1JumpMan : public Object {
 public:
  MiniGame1JumpMan(Ref<Clip> man, Ref<Node> shadow);
  const Ref<Clip> mc_man;
  const Ref<Node> mc_shadow;  // the shadow's y is that of her lane

  void jump();  // ignored while she is in the air
  bool jumping() const { return jumping_; }
  void stop();        // ends a jump and leaves her where she is
  Rect area() const;  // the part of the field in which an obstacle hits her

 private:
  void fall();
  void land();
  Ref<Clip> mc_chara_;
  Rect area_;  // relative to mc_man
  bool jumping_ = false;
};
