// The functions of ImgCenter that build pictures. Those that return paths are in img_center.cpp.
#include "framework/display/stage_locator.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/img_center.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"

void ImgCenter::gcMonsterImg(int type) { BitFactory::removeBitmapDataMapping(getMonsterCGImg(type)); }

Ref<BitmapView> ImgCenter::getBrickHeroImg(int type) {
  return FF::getBM("hero.type" + std::to_string(type), "auto", true);
}

namespace {
struct FsMasks : Singleton {
  Ref<Clip> upper, lower;
  void created() override {
    Singleton::created();
    upper = FF::getMC("ui.FsMask");
    lower = FF::getMC("ui.FsMask");
    lower->scaleY = -1;
    for (auto& mask : {upper, lower}) mask->tappable(false);
  }
};
}  // namespace

void ImgCenter::addFsMask(Container& container, const std::string& mode) {
  auto area = under(StageLocator::SubFixVos(), mode);
  if (!area || !area->hasFix) return;
  auto masks = Singleton::getInstanceOrCreate<FsMasks>();
  masks->upper->y = StageLocator::stageTop(area);
  masks->lower->y = StageLocator::stageBottom(area);
  container.addChild(masks->upper);
  container.addChild(masks->lower);
}

// Moves the picture down if the upper edge of a card would cut off the monster's hat. Callers without such an edge set
// the position themselves.
Ref<VuSprite> ImgCenter::getMonFullCardImg(int type, const std::vector<int>& equips, bool reFixQ) {
  constexpr double HAT = 48, ROOM = 148;  // height of the highest hat, and space between feet and upper edge
  auto card = make<VuSprite>();
  auto fix = getMonQFix(type, 2);
  auto monster = make<NetBitImg>(getMonQImg(type, 2));
  monster->moveTo(fix["x"].num(), fix["y"].num());
  card->addChild(monster);
  for (int item : equips) {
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
    // On the card, "hide" has the opposite meaning: the equipment is visible if "hide" is true or missing.
    holder->visible = place["hide"].flag(true);
    holder->addChild(picture);
    card->y = std::max(card->y, HAT - place["y"].num() - ROOM);
    card->addChildAt(holder, worn["front"].flag() ? card->childCount() : card->childIndex(monster.get()));
  }
  if (reFixQ) card->move(-fix["x"].num(), -fix["y"].num());
  return card;
}
