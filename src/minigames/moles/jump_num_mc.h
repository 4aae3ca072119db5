#pragma once
// A sign that jumps, falls and is gone: points won, or news.
#include "framework/display/vu_sprite.h"

class JumpNumMc : public VuSprite {
 public:
  // randomx: how far it may drift to either side.
  static void jump(const Ref<Node>& sign, Container& holder, Point from, int randomx = 40);
};
