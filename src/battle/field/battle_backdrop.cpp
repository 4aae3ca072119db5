#include "battle/field/battle_backdrop.h"

#include "framework/display/stage_locator.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/img_center.h"
#include "runtime/display/bitmap_view.h"

void BattleBackdrop::buildByType(const std::string& groundType, bool scrolls) {
  picture_ = make<NetBitImg>();
  picture_->loadNow(ImgCenter::getBattleImgByGroundType(groundType));
  picture_->moveTo(-MARGIN.x, -MARGIN.y);
  addChild(picture_);
  continueEdges(scrolls ? SCROLL_DOWN : 0);
}

void BattleBackdrop::gc() {
  if (picture_) picture_->unloadMapping();
}

Rect BattleBackdrop::page() const {
  return {0, 0, picture_->width() - 2 * MARGIN.x, picture_->height() - 2 * MARGIN.y};
}

// At the sides back and forth, above and below once. What lies further in, as the ring, comes once.
void BattleBackdrop::continueEdges(double scrollDown) {
  constexpr double SEAM = 2;  // by which pictures that meet overlap, so that no line shows between them
  constexpr double EDGE = 120, STEP = EDGE - SEAM;
  constexpr double SHAKE = 12;  // by which blows and scripts move the field at most
  double beside = SHAKE - MARGIN.x - StageLocator::stageLeft(),
         above = SHAKE + scrollDown - MARGIN.y - StageLocator::stageTop();
  double width = picture_->width(), height = picture_->height();
  auto whole = beside > 0 || above > 0 ? BitFactory::createBitmapData(picture_->src()) : nullptr;
  if (!whole) return;
  auto add = [&](const Rect& edge, double x, double y, double scaleX, double scaleY) {
    auto pixels = make<Bitmap>(int(edge.width), int(edge.height), false);
    pixels->copy(*whole, edge, {});
    auto piece = addChildAt(make<BitmapView>(pixels), 0);
    piece->x = x - MARGIN.x;
    piece->y = y - MARGIN.y;
    piece->scaleX = scaleX;
    piece->scaleY = scaleY;
  };
  for (bool right : {false, true})
    for (int n = 0; n * STEP < beside; ++n) {
      bool mirrored = n % 2 == 0;
      double x = right ? width - SEAM + n * STEP : SEAM - EDGE - n * STEP;
      add({right ? width - EDGE : 0, 0, EDGE, height}, x + (mirrored ? EDGE : 0), 0, mirrored ? -1 : 1, 1);
    }
  if (above <= 0) return;
  double strip = std::min(std::ceil(above) + SEAM, height);
  add({0, 0, width, strip}, 0, SEAM, 1, -1);
  add({0, height - strip, width, strip}, 0, height - SEAM + strip, 1, -1);
}
