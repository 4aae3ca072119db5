/*
 * Loads the picture of a ground type, shifts it by its margins and derives the page from that
 * shift, so page() needs buildByType() first.
 */
#include "battle/field/battle_backdrop.h"

#include "framework/frames/net_bit_img.h"
#include "game/model/img_center.h"
#include "game/tables/table.h"

void BattleBackdrop::buildByType(const std::string& groundType) {
  auto& beyond = Table::setting.groundType[groundType]["beyond"];
  picture_ = make<NetBitImg>();
  picture_->loadNow(ImgCenter::getBattleImgByGroundType(groundType));
  picture_->moveTo(-beyond[0].num(), -beyond[1].num());
  addChild(picture_);
}

void BattleBackdrop::gc() {
  if (picture_) picture_->unloadMapping();
}

Rect BattleBackdrop::page() const {
  // The picture's x is minus the margin, so adding it twice cuts off both sides: a width of 1000
  // with a margin of 100 leaves 800.
  return {0, 0, picture_->width() + 2 * picture_->x, picture_->height() + 2 * picture_->y};
}
