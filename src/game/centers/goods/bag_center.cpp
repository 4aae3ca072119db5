/*
 * Looks up, counts, adds and charges the items in Master->bag, without sending requests. Every
 * charge of items ends in take(), which removes the pieces and then handles the toast, the
 * statistics and the events. addItem() is the counterpart for gains. Currencies go through
 * MasterCenter instead, and subLocalCost() combines both kinds for a whole price.
 */
#include "game/centers/goods/bag_center.h"

#include "game/bridge/analytics.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/cp.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_math.h"
#include "game/model/qel_event.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// `change` is signed: positive for gains, negative for spending. The keeper's level is sent along
// with it.
void report(const ItemVo& item, int change) {
  Analytics::resourceChange(item.name(), change, {{"level", std::to_string(Master->level)}});
}

// If the bag yields nothing, there is no toast, report or event. If 5 pieces come out of two
// entries, there is one toast and one report of -5, but with `sendEvent` one event for each of the
// two entries.
Ref<ItemVo> take(const Cost::Item& need, bool show, const std::string& keyword, bool sendEvent = false) {
  auto entries = Master->bag->take(need);
  if (entries.empty()) return nullptr;
  auto& first = entries.front();
  if (show)
    Alert::showMsg(lang(keyword) + " " + CP::item(std::to_string(need.num)) + lang(" 个 ") + CP::item(first->name()));
  report(*first, -need.num);
  for (auto& entry : entries)
    if (sendEvent) announce(QELEvent::ITEM_NUM_CHANGE, entry);
  return first;
}
}  // namespace

Ref<BagCenter> BagCenter::getIns() { return getInstanceOrCreate<BagCenter>(); }

Ref<ItemVo> BagCenter::getItemByItemData(const Value& itemData) { return ItemVo::ofRow(itemData); }

int BagCenter::eggSpeedItemNum() { return getIns()->getNum(GameMath::speedItemId()); }
int BagCenter::alchemySpeedItemNum() { return getIns()->getNum(GameMath::alchemySpeedItemId()); }
std::string BagCenter::getName(int type) { return ItemVo::getName(type); }
bool BagCenter::isSingleItem(int type) { return ItemVo::getMaxNum(type) == 1; }
bool BagCenter::isEquipItem(int type) { return ItemVo::getItemType(type) == ItemType::TYPE_EQUIP; }

// ---- finding and counting --------------------------------------------------------------------------------------

Ref<ItemVo> BagCenter::getByType(int type) const { return firstWith(Master->bag->items, type, &ItemVo::type); }

std::vector<Ref<ItemVo>> BagCenter::getAllItemvo(int type) const {
  return only(Master->bag->items, [&](auto& item) { return item->type == type; });
}

std::vector<int64_t> BagCenter::getIdsByType(int type, int num) const {
  return each(Master->bag->entriesFor({type, num}), &ItemVo::id);
}

Ref<ItemVo> BagCenter::getById(int64_t id) const { return Master->bag->find(id); }
int BagCenter::getNum(int type, bool exceptEquipOn) const { return Master->bag->count(type, exceptEquipOn); }

int BagCenter::equipTypeByTypes(std::string_view valueName, std::string_view type,
                                const std::vector<int>& typeIds) const {
  return EquipVo::kindAmong(typeIds, valueName, type);
}

// The 0 is the amount of `ti`, which this check leaves out. Use checkCost() for a price that
// includes it.
bool BagCenter::checkNeed(const Value& needs, int money, int ke) const {
  return Master->canPay({money, ke, 0, Cost::ofNeeds(needs).items});
}

bool BagCenter::checkCost(const Cost& cost, bool exceptEquipOn, bool exceptTiKeMoney) const {
  // `exceptTiKeMoney` skips only the currencies; the items must still be there.
  return (exceptTiKeMoney || Master->canPay({cost.money, cost.ke, cost.ti})) &&
         Master->bag->holds(cost.items, exceptEquipOn);
}

// ---- gaining and paying ----------------------------------------------------------------------------------------

void BagCenter::addItem(const Ref<ItemVo>& item) {
  // An item without pieces is ignored completely, so it creates no entry and no report.
  if (item->num <= 0) return;
  // Entries are matched by id, not by type. Adding 2 pieces to an entry that holds 3 makes it 5,
  // while another id of the same type gets its own entry.
  if (auto held = getById(item->id)) {
    held->num += item->num;
  } else {
    // The copy is made through the row form, so ofRow() picks the class of the stored item again.
    Master->bag->add(ItemVo::ofRow(rowOf(*item)));
  }
  report(*item, item->num);
  TaskCenter::getIns()->activityItemNum(item->type);
}

void BagCenter::addItems(const std::vector<Ref<ItemVo>>& items) {
  for (auto& item : items) addItem(item);
}

Ref<ItemVo> BagCenter::subNum(int64_t itemId, int num, bool show, const std::string& keyword) {
  auto item = getById(itemId);
  // The type is looked up because the bag needs it along with the entry id. An unknown id takes
  // nothing and returns null.
  return item ? take({item->type, num, itemId}, show, keyword) : nullptr;
}

Ref<ItemVo> BagCenter::subNumByType(int itemTypeId, int num, bool show, const std::string& keyword, bool sendEvent) {
  return take({itemTypeId, num}, show, keyword, sendEvent);
}

// `num` multiplies the whole price: a cost of 100 money with `num` 3 takes 300. Gains and charges
// share the same currency methods, so the amounts are negated here.
void BagCenter::subLocalCost(const Cost& cost, bool show, int num, bool sendEvent) {
  auto master = MasterCenter::getIns();
  auto all = cost.times(num);
  master->addKe(-all.ke, show);
  master->addMoney(-all.money, show);
  master->addTi(-all.ti, show);
  for (auto& need : all.items) take(need, show, "消耗了", sendEvent);
}

void BagCenter::subLocalNeed(const Value& needs, bool show) { subLocalCost(Cost::ofNeeds(needs), show); }

// Drops the entry by id. Unlike subNum(), it sends no report to the statistics and shows no toast.
void BagCenter::removeItem(int64_t itemId) { Master->bag->removeItem(itemId); }

void BagCenter::resetItemUsingNum() {
  for (auto& item : Master->bag->items) item->usingNum = 0;
}
