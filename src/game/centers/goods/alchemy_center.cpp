/*
 * Runs the forging stations: starting, speeding up and collecting a forging, and buying another
 * station. Each action looks up what it needs, sends a request through NetAlchemy and leaves local
 * data alone until the reply. The private handlers then charge the bag, update the station and
 * call `done` last. Prices and effects come from the rule objects, while end times come from the
 * server.
 */
#include "game/centers/goods/alchemy_center.h"

#include <algorithm>

#include "game/centers/goods/bag_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/net/net_alchemy.h"
#include "game/rules/places.h"
#include "runtime/core/lists.h"

Ref<AlchemyCenter> AlchemyCenter::getIns() { return getInstanceOrCreate<AlchemyCenter>(); }

Ref<AlchemyStackVo> AlchemyCenter::getAlchemyStackByAlchemyStackData(const Value& data) {
  return ofRow<AlchemyStackVo>(data);
}

int AlchemyCenter::getFormulaLevel(const std::vector<int>& itemTypes) const { return Formula::level(itemTypes); }
bool AlchemyCenter::checkAlchemyFormula(const std::vector<int>& types) const { return Formula::exists(types); }

Ref<AlchemyStackVo> AlchemyCenter::getAlchemyStackVoById(int id) const {
  return firstWith(Master->alchemyStacks, id, &AlchemyStackVo::id);
}

// Idle stations are skipped before finish() is asked, so an empty station doesn't count as
// finished.
bool AlchemyCenter::hasFinish() const {
  return std::ranges::any_of(Master->alchemyStacks,
                             [](auto& station) { return station->starting && station->finish(); });
}

void AlchemyCenter::startAlchemy(int stackId, const std::vector<Ref<ItemVo>>& items, const Callback<>& done,
                                 const Refused& refused) {
  // `stackId` must belong to an existing station, because the price is worked out from the station
  // itself.
  auto station = getAlchemyStackVoById(stackId);
  // The request names bag entries by their ids, not by item type, so the server takes exactly the
  // chosen pieces.
  auto materials = each(Forge{*station, items}.price().items, [](auto& need) {
    return Value::object({{"itemId", need.entry}, {"num", need.num}});
  });
  NetAlchemy::getIns()->startAlchemy(stackId, materials, on<&AlchemyCenter::started>(this, station, items, done),
                                     refused);
}

void AlchemyCenter::started(Station station, const std::vector<Ref<ItemVo>>& items, const Callback<>& done,
                            double endTime, int cost) {
  // The rule is built again from the same station and pieces as for the request, so the materials
  // charged here match those that were sent.
  Forge forge{*station, items};
  MasterCenter::getIns()->addMoney(-cost, true);
  // Only the materials are taken from the rule's price. The money was already charged above with
  // the amount from the reply, and passing the full price could charge it a second time.
  BagCenter::getIns()->subLocalCost({.items = forge.price().items});
  forge.apply();
  // This follows apply(), so that the server's end time is the one that remains.
  station->endTime = Value(endTime).big();
  done();
}

void AlchemyCenter::speedAlchemyByItem(int alchemyStackId, int itemNum, const Callback<>& done,
                                       const Refused& refused) {
  auto item = BagCenter::getIns()->getByType(GameMath::alchemySpeedItemId());
  // Without a speed-up item the call is refused locally and no request is sent.
  if (!item) return refused();
  auto station = getAlchemyStackVoById(alchemyStackId);
  NetAlchemy::getIns()->speedAlchemy(alchemyStackId, itemNum, item->id,
                                     on<&AlchemyCenter::sped>(this, station, itemNum, done), refused);
}

void AlchemyCenter::sped(Station station, int itemNum, const Callback<>& done, double endTime) {
  BagCenter::getIns()->book(SpeedUpForge{*station, itemNum});
  // book() charges the items and applies the rule; the server's end time then replaces whatever
  // the rule has set.
  station->endTime = Value(endTime).big();
  done();
}

void AlchemyCenter::overAlchemy(int alchemyStackId, const Callback<const Ref<EquipVo>&>& done, const Refused& refused) {
  auto station = getAlchemyStackVoById(alchemyStackId);
  NetAlchemy::getIns()->finishAlchemy(alchemyStackId, on<&AlchemyCenter::collected>(this, station, done), refused);
}

// `done` receives the item built from the reply, not the entry stored in the bag, so changing it
// doesn't change the bag. It receives null if the row isn't a piece of equipment.
void AlchemyCenter::collected(Station station, const Callback<const Ref<EquipVo>&>& done, const Value& row) {
  auto item = BagCenter::getItemByItemData(row);
  BagCenter::getIns()->addItem(item);
  station->empty();
  done(std::dynamic_pointer_cast<EquipVo>(item));
}

void AlchemyCenter::addAlchemeyStack(const Callback<>& done, const Refused& refused) {
  NetAlchemy::getIns()->addAlchemyStack(on<&AlchemyCenter::bought>(this, done), refused);
}

void AlchemyCenter::bought(const Callback<>& done, const Value& row) {
  // The price is booked while the list still lacks the new station, so nextStation() sees the same
  // stations as before the purchase.
  BagCenter::getIns()->book(nextStation(), false);
  Master->alchemyStacks.push_back(getAlchemyStackByAlchemyStackData(row));
  done();
}
