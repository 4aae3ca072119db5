#pragma once
// The picture behind a fight. The page, which begins at the origin, is where it takes place; the picture goes on beyond
// it by a margin, for tablets and tall phones, and on screens larger still by its own edges.
#include "framework/display/vu_sprite.h"

class NetBitImg;

class BattleBackdrop : public VuSprite {
 public:
  static constexpr Point MARGIN{160, 140};
  static constexpr double SCROLL_DOWN = 33, SCROLL_UP = 50;  // of long fields, behind the bars

  void buildByType(const std::string& groundType, bool scrolls = false);
  void gc();  // frees the pixels for every display of the picture
  Rect page() const;

 private:
  void continueEdges(double scrollDown);
  Ref<NetBitImg> picture_;
};
