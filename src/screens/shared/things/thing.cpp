/*
 * Turns records of different classes into the one form that cells and tips show. describe() tries
 * the classes in turn, and the first match decides.
 */
#include "screens/shared/things/thing.h"

#include "game/centers/goods/bag_center.h"
#include "game/model/cost_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_vo.h"
#include "ui/texts/paster.h"

Thing describe(const Value& record) {
  if (auto mon = record.as<MonsterVo>())
    return {Thing::MONSTER, mon->type, mon->star(), 1, Paster::escape(mon->name()), mon->getImg(), {}};
  if (auto line = record.as<RewardShowVo>())
    return {Thing::CURRENCY, 0, line->quality(), line->number, line->name(), line->imgsrc(), {}};
  // A cost has no kind of its own. It is turned into an item or a currency line and described
  // again.
  if (auto cost = record.as<CostShowVo>())
    return cost->type == CostType::ITEM ? describe(itemOfType(cost->typeId, cost->num))
                                        : describe(make<RewardShowVo>(cost->type, cost->num));
  // Eggs and equipment are items too, so they share these fields and only their kind is corrected
  // below. An unknown record ends here with kind NONE.
  auto item = record.as<ItemVo>();
  if (!item) return {};
  Thing thing{Thing::ITEM, item->type, item->quality(), item->num, item->name(), item->imgsrc(), item->des()};
  if (record.as<EggVo>()) thing.kind = Thing::EGG;
  if (auto equip = record.as<EquipVo>()) {
    thing.kind = Thing::EQUIP;
    thing.des = equip->getTip();
  }
  return thing;
}

Ref<ItemVo> itemOfType(int type, int num) {
  if (ItemVo::getItemType(type) == ItemType::TYPE_EGG) return make<EggVo>(type, num);
  return make<ItemVo>(type, num);
}

int Thing::owned() const { return BagCenter::getIns()->getNum(type); }
// Currencies are left out because describe() gives them type 0, so a count from the bag would say
// nothing about them.
bool Thing::lacking() const { return kind != CURRENCY && owned() < count; }

std::string materialTip(const ItemVo& item) {
  std::string lines;
  // The break stands before each line, so the first one already begins below the name.
  for (auto& line : MaterialType::getMaterialsTip({item.type})) lines += "<br/>" + line;
  return item.name() + Paster::font(lines, "#ca5000", 18);
}
