#include "screens/explore/explore_loop_bg.h"

#include "framework/frames/net_bit_img.h"
#include "game/model/explore_area_vo.h"

static constexpr int HALF = 640, HEIGHT = 480;  // of each picture

void ExploreLoopBg::created() {
  VuSprite::created();
  takesTaps = childrenTakeTaps = false;
  addChild(imgA_ = make<NetBitImg>("", HALF + 1, HEIGHT));  // they overlap by a pixel, so that no line shows between
  addChild(imgB_ = make<NetBitImg>("", HALF + 1, HEIGHT));
  imgB_->x = HALF;
  addEventListener(Event::ENTER_FRAME, on<&ExploreLoopBg::step>(this));
}

void ExploreLoopBg::setArea(const ExploreAreaVo& area, bool moving) {
  moving_ = moving;
  if (std::exchange(curarea_, area.area) == area.area) return;
  imgA_->src(area.getImgA());
  imgB_->src(area.getImgB());
}

void ExploreLoopBg::step() {
  if (!moving_ || !stage()) return;
  position_ = (position_ + 1) % (2 * HALF);
  bool swapped = position_ >= HALF;
  (swapped ? imgB_ : imgA_)->x = -(position_ % HALF);
  (swapped ? imgA_ : imgB_)->x = HALF - position_ % HALF;
}
