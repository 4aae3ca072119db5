#pragma once
// The background picture of a battle. The fight takes place on the picture's page, which begins at the origin. The
// picture extends beyond the page, for tablets and tall phones; the ground's row says how far.
#include "framework/display/vu_sprite.h"

class NetBitImg;

class BattleBackdrop : public VuSprite {
 public:
  void buildByType(const std::string& groundType);
  void gc();  // frees the pixels, also for other displays of the same picture
  Rect page() const;

 private:
  Ref<NetBitImg> picture_;
};
