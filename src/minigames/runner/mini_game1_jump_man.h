#pragma once
// One hen of the runner game, over her clip and her shadow in the field's art.
#include "runtime/core/geometry.h"
#include "runtime/core/object.h"

class Clip;
class Node;

class MiniGame1JumpMan : public Object {
 public:
  MiniGame1JumpMan(Ref<Clip> man, Ref<Node> shadow);
  const Ref<Clip> mc_man;
  const Ref<Node> mc_shadow;  // its y is her lane

  void jump();  // not while she is in the air
  bool jumping() const { return jumping_; }
  void stop();        // where she is
  Rect area() const;  // of the field: what an obstacle must not touch

 private:
  void fall();
  void land();
  Ref<Clip> mc_chara_;
  Rect area_;  // in mc_man
  bool jumping_ = false;
};
