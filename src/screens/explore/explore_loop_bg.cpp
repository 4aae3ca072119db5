/*
 * Scrolls four tiles, which alternate between the two pictures of an area, across the stage.
 * setArea chooses the pictures and the motion, and step shifts all tiles by one pixel per frame.
 */
#include "screens/explore/explore_loop_bg.h"

#include "framework/display/stage_locator.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/explore_area_vo.h"

static constexpr int HALF = 640, HEIGHT = 480;  // size of each picture

void ExploreLoopBg::created() {
  VuSprite::created();
  for (int i = 0; i < 4; ++i)  // each picture twice, to fill wide screens
    addChild(pictures_.emplace_back(make<NetBitImg>("", HALF + 1, HEIGHT)));  // one pixel wider, so that no gap shows
  place();
  addEventListener(Event::ENTER_FRAME, on<&ExploreLoopBg::step>(this));
}

void ExploreLoopBg::setArea(const ExploreAreaVo& area, bool moving) {
  moving_ = moving;
  // moving_ is stored before this return, since a team can come home without a change of area.
  if (std::exchange(curarea_, area.area) == area.area) return;
  for (size_t i = 0; i < pictures_.size(); ++i) pictures_[i]->src(i % 2 ? area.getImgB() : area.getImgA());
}

void ExploreLoopBg::step() {
  if (!moving_ || !stage()) return;
  // Two pictures form one period of 1280 pixels. After 1279 the position returns to 0, where the
  // same pictures lie in the same places, so the jump can't be seen.
  position_ = (position_ + 1) % (2 * HALF);
  place();
}

void ExploreLoopBg::place() {
  double x = StageLocator::stageLeft() - position_;
  for (auto& picture : pictures_) picture->x = std::exchange(x, x + HALF);
}
