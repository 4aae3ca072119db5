// The pictures of ImgCenter; the paths are in img_center.cpp.
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/img_center.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"

void ImgCenter::gcMonsterImg(int type) { BitFactory::removeBitmapDataMapping(getMonsterCGImg(type)); }

Ref<BitmapView> ImgCenter::getBrickHeroImg(int type) {
  return FF::getBM("hero.type" + std::to_string(type), "auto", true);
}

void ImgCenter::addFsMask(Container& container, const std::string& mode) {
  constexpr auto NAME = "fsMask";
  if (auto known = container.childByName(NAME)) return void(container.addChild(known));
  auto masks = make<Container>();
  masks->name = NAME;
  auto add = [&](double x, double y, double rotation) {
    auto board = masks->addChild(FF::getMC("ui.FsMask"));
    board->x = x;
    board->y = y;
    board->rotation = rotation;
  };
  Rect panel{0, 0, double(StageDriver::stageWidth()), double(StageDriver::stageHeight())};
  if (auto fit = StageLocator::SubFixVos().find(mode); fit != StageLocator::SubFixVos().end()) {
    auto& [top, right, bottom, left] = StageLocator::area(fit->second).fix;
    panel = {left, top, panel.width + right - left, panel.height + bottom - top};
  }
  if (StageLocator::stageTop() < panel.y) add(panel.x, panel.y, 0);
  if (StageLocator::stageBottom() > panel.bottom()) add(panel.right(), panel.bottom(), 180);
  if (StageLocator::stageLeft() < panel.x) add(panel.x, panel.bottom(), -90);
  if (StageLocator::stageRight() > panel.right()) add(panel.right(), panel.y, 90);
  container.addChild(masks);
}

Ref<VuSprite> ImgCenter::getMonFullCardImg(int type, const std::vector<int>& equips, bool reFixQ) {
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
    holder->visible = place["hide"].flag(true);  // the data says "hide" for "shown"
    holder->addChild(picture);
    card->addChildAt(holder, worn["front"].flag() ? card->childCount() : card->childIndex(monster.get()));
  }
  if (reFixQ) card->move(-fix["x"].num(), -fix["y"].num());
  return card;
}
