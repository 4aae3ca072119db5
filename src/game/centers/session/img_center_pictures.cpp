// The pictures of ImgCenter; the paths are in img_center.cpp.
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/session/img_center.h"
#include "game/tables/table.h"

void ImgCenter::gcMonsterImg(int type) { BitFactory::removeBitmapDataMapping(getMonsterCGImg(type)); }

Ref<BitmapView> ImgCenter::getBrickHeroImg(int type) {
  return FF::getBM("hero.type" + std::to_string(type), "auto", true);
}

void ImgCenter::addFsMask(Container& container, const std::string& mode) {
  auto& fits = StageLocator::SubFixVos();
  auto fit = fits.find(mode);
  if (fit == fits.end() || !fit->second->hasFix) return;
  // one pair for all screens: it moves to whoever asks
  static Weak<Container> lastPair[2];
  for (int lower : {0, 1}) {
    auto& kept = lastPair[lower];
    // The pair is held weakly, so a mask disappears along with the last container that keeps it.
    // lock() then gives null, and a new mask is created.
    Ref<Container> mask = kept.lock();
    if (!mask) mask = FF::getBS("ui.FsMask");
    kept = mask;
    mask->scaleY = lower ? -1 : 1;
    // The upper mask is placed from the top of the stage by fix[0], the lower one from the bottom
    // by fix[2], mirrored by the negative scaleY. With a stage height of 1000 and a fix[2] of -20,
    // the lower mask is at y = 980.
    mask->y = lower ? StageDriver::stageHeight() + fit->second->fix[2] : fit->second->fix[0];
    container.addChild(mask);
  }
}

// Draws the monster with its equipment as one sprite. Each item is nested twice: the picture has
// the item's own offset, scale and rotation, and its holder has the place that this monster type
// provides for that part of the body. Either can thus be adjusted without the other.
Ref<VuSprite> ImgCenter::getMonFullCardImg(int type, const std::vector<int>& equips, bool reFixQ) {
  auto card = make<VuSprite>();
  auto fix = getMonQFix(type, 2);
  auto monster = make<NetBitImg>(getMonQImg(type, 2));
  monster->moveTo(fix["x"].num(), fix["y"].num());
  card->addChild(monster);
  for (int item : equips) {
    // Zero and negative ids stand for no item and must not reach the table lookup below.
    if (item <= 0) continue;
    auto& worn = Table::item_info[item].position;
    auto part = worn["position"].text();
    if (part.empty() || part == "0") continue;
    auto picture = make<NetBitImg>(getItemImg(item, false, worn["img"].flag()));
    picture->moveTo(worn["floatX"].num(), worn["floatY"].num());
    picture->setScale(worn["scale"].num(1));
    picture->rotation = worn["rotation"].num();
    auto place = getMonOrnamentFix(type, 2, part);
    auto holder = make<VuSprite>();
    holder->moveTo(place["x"].num(), place["y"].num());
    holder->rotation = place["rotation"].num();
    holder->visible = place["hide"].none() || place["hide"].flag();  // the data says "hide" for "shown"
    holder->addChild(picture);
    // Front items go on top, all others directly below the monster. Its index is looked up each
    // time because every item put behind it moves it up: back items A and B result in A, B,
    // monster. Later items therefore cover earlier ones on the same side.
    card->addChildAt(holder, worn["front"].flag() ? card->childCount() : card->childIndex(monster.get()));
  }
  // Cancels the monster's own offset, so that it starts at the card's origin while the items keep
  // their distance to it. An offset of (30, -10) moves the card by (-30, 10).
  if (reFixQ) card->move(-fix["x"].num(), -fix["y"].num());
  return card;
}
