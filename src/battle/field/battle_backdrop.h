#pragma once
// The background picture of a battle. The fight takes place on the page, which is the inner part of the picture and
// begins at the origin. Only tablets and tall phones show the margins around the page. Their size is in the table row
// of the ground type.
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
