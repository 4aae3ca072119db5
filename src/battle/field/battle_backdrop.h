#pragma once
// The picture behind a fight. The page, which begins at the origin, is where it takes place; the picture goes on as far
// beyond it as the ground's row says, for tablets and tall phones.
#include "framework/display/vu_sprite.h"

class NetBitImg;

class BattleBackdrop : public VuSprite {
 public:
  void buildByType(const std::string& groundType);
  void gc();  // frees the pixels for every display of the picture
  Rect page() const;

 private:
  Ref<NetBitImg> picture_;
};
