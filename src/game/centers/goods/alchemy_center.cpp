#include "game/centers/goods/alchemy_center.h"

#include <algorithm>
#include <map>

#include "game/centers/goods/bag_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/net/net_alchemy.h"
#include "game/rules/places.h"
#include "game/tables/table.h"

Ref<AlchemyCenter> AlchemyCenter::getIns() { return getInstanceOrCreate<AlchemyCenter>(); }

Ref<AlchemyStackVo> AlchemyCenter::getAlchemyStackByAlchemyStackData(const Value& data) {
  return ofRow<AlchemyStackVo>(data);
}

int AlchemyCenter::getFormulaLevel(const std::vector<int>& itemTypes) const { return Formula::level(itemTypes); }
bool AlchemyCenter::checkAlchemyFormula(const std::vector<int>& types) const { return Formula::exists(types); }

Ref<AlchemyStackVo> AlchemyCenter::getAlchemyStackVoById(int id) const {
  auto at = std::ranges::find(Master->alchemyStacks, id, &AlchemyStackVo::id);
  return at == Master->alchemyStacks.end() ? nullptr : *at;
}

bool AlchemyCenter::hasFinish() const {
  return std::ranges::any_of(Master->alchemyStacks,
                             [](auto& station) { return station->starting && station->finish(); });
}

void AlchemyCenter::startAlchemy(int stackId, const std::vector<Ref<ItemVo>>& items, const Callback<>& done,
                                 const Refused& refused) {
  std::map<int64_t, int> counts;
  for (auto& item : items) ++counts[item->id];
  Value::List materials;
  for (auto [id, num] : counts) materials.push_back(Value::object({{"itemId", id}, {"num", num}}));
  NetAlchemy::getIns()->startAlchemy(
      stackId, materials, on<&AlchemyCenter::started>(this, getAlchemyStackVoById(stackId), items, done), refused);
}

void AlchemyCenter::started(Station station, const std::vector<Ref<ItemVo>>& items, const Callback<>& done,
                            double endTime, int cost) {
  MasterCenter::getIns()->addMoney(-cost, true);
  station->itemTypes.clear();
  for (auto& item : items) {
    BagCenter::getIns()->subNum(item->id, 1);
    station->itemTypes.push_back(item->type);
  }
  station->starting = true;
  station->endTime = Value(endTime).big();
  done();
}

void AlchemyCenter::speedAlchemyByItem(int alchemyStackId, int itemNum, const Callback<>& done,
                                       const Refused& refused) {
  auto item = BagCenter::getIns()->getByType(GameMath::alchemySpeedItemId());
  if (!item) return refused();
  auto station = getAlchemyStackVoById(alchemyStackId);
  NetAlchemy::getIns()->speedAlchemy(alchemyStackId, itemNum, item->id,
                                     on<&AlchemyCenter::sped>(this, station, item->id, itemNum, done), refused);
}

void AlchemyCenter::sped(Station station, int64_t itemId, int itemNum, const Callback<>& done, double endTime) {
  BagCenter::getIns()->subNum(itemId, itemNum, true);
  station->endTime = Value(endTime).big();
  done();
}

void AlchemyCenter::overAlchemy(int alchemyStackId, const Callback<const Ref<EquipVo>&>& done, const Refused& refused) {
  auto station = getAlchemyStackVoById(alchemyStackId);
  NetAlchemy::getIns()->finishAlchemy(alchemyStackId, on<&AlchemyCenter::collected>(this, station, done), refused);
}

void AlchemyCenter::collected(Station station, const Callback<const Ref<EquipVo>&>& done, const Value& row) {
  auto item = BagCenter::getItemByItemData(row);
  BagCenter::getIns()->addItem(item);
  station->starting = false;
  station->itemTypes.clear();
  done(std::dynamic_pointer_cast<EquipVo>(item));
}

void AlchemyCenter::addAlchemeyStack(const Callback<>& done, const Refused& refused) {
  NetAlchemy::getIns()->addAlchemyStack(on<&AlchemyCenter::bought>(this, done), refused);
}

void AlchemyCenter::bought(const Callback<>& done, const Value& row) {
  BagCenter::getIns()->book(nextStation(), false);
  Master->alchemyStacks.push_back(getAlchemyStackByAlchemyStackData(row));
  done();
}
