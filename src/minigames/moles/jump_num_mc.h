#pragma once
// A sign that jumps up, falls and disappears. Shows points and short messages.
#include "framework/display/vu_sprite.h"

class JumpNumMc : public VuSprite {
 public:
  // randomx: the largest distance, in px, by which the sign may drift to either side.
  static void jump(const Ref<Node>& sign, Container& holder, Point from, int randomx = 40);
};
