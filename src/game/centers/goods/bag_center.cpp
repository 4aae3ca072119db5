#include "game/centers/goods/bag_center.h"

#include <algorithm>

#include "game/bridge/analytics.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/cp.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
Ref<ItemVo> ownCopy(const ItemVo& item) {
  Ref<ItemVo> copy;
  if (auto equip = dynamic_cast<const EquipVo*>(&item)) {
    auto piece = make<EquipVo>(item.type);
    static_cast<Abilities&>(*piece) = *equip;
    static_cast<EffectKinds&>(*piece) = *equip;
    piece->isUsed = equip->isUsed;
    copy = piece;
  } else {
    copy = item.itemType() == ItemType::TYPE_EGG ? make<EggVo>(item.type) : make<ItemVo>(item.type);
  }
  copy->id = item.id;
  copy->num = item.num;
  return copy;
}

void report(const ItemVo& item, int change) {
  Analytics::resourceChange(item.name(), change, {{"level", std::to_string(Master->level)}});
}

void tellTaken(const ItemVo& item, int num, const std::string& keyword) {
  Alert::showMsg(lang(keyword) + " " + CP::item(std::to_string(num)) + lang(" 个 ") + CP::item(item.name()));
}

bool worn(const Ref<ItemVo>& item) {
  auto equip = std::dynamic_pointer_cast<EquipVo>(item);
  return equip && equip->isUsed;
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

Ref<ItemVo> BagCenter::getByType(int type) const {
  auto at = std::ranges::find(Master->bag->items, type, &ItemVo::type);
  return at == Master->bag->items.end() ? nullptr : *at;
}

std::vector<Ref<ItemVo>> BagCenter::getAllItemvo(int type) const {
  std::vector<Ref<ItemVo>> found;
  for (auto& item : Master->bag->items)
    if (item->type == type) found.push_back(item);
  return found;
}

// What a monster wears is given away last.
static std::vector<Ref<ItemVo>> wornLast(std::vector<Ref<ItemVo>> items) {
  std::stable_partition(items.begin(), items.end(), std::not_fn(worn));
  return items;
}

std::vector<int64_t> BagCenter::getIdsByType(int type, int num) const {
  std::vector<int64_t> ids;
  for (auto& item : wornLast(getAllItemvo(type))) {
    if (num <= 0) break;
    ids.push_back(item->id);
    num -= item->num;
  }
  return ids;
}

Ref<ItemVo> BagCenter::getById(int64_t id) const { return Master->bag->find(id); }
int BagCenter::getNum(int type, bool exceptEquipOn) const { return Master->bag->count(type, exceptEquipOn); }

int BagCenter::equipTypeByTypes(std::string_view valueName, std::string_view type,
                                const std::vector<int>& typeIds) const {
  return EquipVo::kindAmong(typeIds, valueName, type);
}

bool BagCenter::checkNeed(const Value& needs, int money, int ke) const {
  auto held = [&](const Value& need) { return getNum(need["type"].whole()) >= need["num"].whole(); };
  return Master->money >= money && Master->ke >= ke && std::ranges::all_of(needs.list(), held);
}

bool BagCenter::checkCost(const Cost& cost, bool exceptEquipOn, bool exceptTiKeMoney) const {
  if (!exceptTiKeMoney && (Master->ke < cost.ke || Master->money < cost.money || Master->ti < cost.ti)) return false;
  return Master->bag->holds(cost.items, exceptEquipOn);
}

// ---- gaining and paying ----------------------------------------------------------------------------------------

void BagCenter::addItem(const Ref<ItemVo>& item) {
  if (item->num <= 0) return;
  if (auto held = getById(item->id)) {
    held->num += item->num;
  } else {
    Master->bag->items.push_back(ownCopy(*item));
    auto& library = Master->history->equipLib;
    if (auto type = std::to_string(item->type); isEquipItem(item->type) && !std::ranges::count(library, type))
      library.push_back(type);
  }
  report(*item, item->num);
  TaskCenter::getIns()->activityItemNum(item->type);
}

void BagCenter::addItems(const std::vector<Ref<ItemVo>>& items) {
  for (auto& item : items) addItem(item);
}

Ref<ItemVo> BagCenter::subNum(int64_t itemId, int num, bool show, const std::string& keyword) {
  auto item = getById(itemId);
  if (!item) return nullptr;
  item->num = std::max(0, item->num - num);
  if (show) tellTaken(*item, num, keyword);
  report(*item, -num);
  if (item->num == 0) removeItem(itemId);
  return item;
}

Ref<ItemVo> BagCenter::subNumByType(int itemTypeId, int num, bool show, const std::string& keyword, bool sendEvent) {
  auto entries = wornLast(getAllItemvo(itemTypeId));
  if (entries.empty()) return nullptr;
  if (show) tellTaken(*entries.front(), num, keyword);
  for (auto& entry : entries) {
    int taken = std::min(num, entry->num);
    if (taken <= 0) continue;
    num -= taken;
    subNum(entry->id, taken);
    if (sendEvent) announce(QELEvent::ITEM_NUM_CHANGE, entry);
  }
  return entries.front();
}

void BagCenter::subLocalCost(const Cost& cost, bool show, int num, bool sendEvent) {
  auto master = MasterCenter::getIns();
  if (cost.ke > 0) master->addKe(-cost.ke * num, show);
  if (cost.money > 0) master->addMoney(-cost.money * num, show);
  if (cost.ti > 0) master->addTi(-cost.ti * num, show);
  for (auto& need : cost.items) subNumByType(need.typeId, need.num * num, show, "消耗了", sendEvent);
}

void BagCenter::subLocalNeed(const Value& needs, bool show) {
  for (auto& need : needs.list()) subNumByType(need["type"].whole(), need["num"].whole(), show);
}

void BagCenter::removeItem(int64_t itemId) {
  std::erase_if(Master->bag->items, [&](auto& item) { return item->id == itemId; });
}

void BagCenter::resetItemUsingNum() {
  for (auto& item : Master->bag->items) item->usingNum = 0;
}
