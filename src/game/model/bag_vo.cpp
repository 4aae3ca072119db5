/*
 * Keeps the bag as one list of entries, each with a type and a number of pieces, and answers the
 * other questions by filtering that list. A payment runs through entriesFor(), which picks the
 * entries, and take(), which lowers their numbers and drops the empty ones.
 */
#include "game/model/bag_vo.h"

#include <algorithm>

#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "runtime/core/lists.h"

namespace {
// Relies on the order of the ItemType values: kinds below TYPE_EQUIP count as plain items.
bool plain(const Ref<ItemVo>& item) { return item->itemType() < ItemType::TYPE_EQUIP; }
}  // namespace

Ref<ItemVo> BagVo::find(int64_t id) const { return firstWith(items, id, &ItemVo::id); }

int BagVo::count(int type, bool exceptWorn) const {
  int pieces = 0;
  for (auto& item : items) {
    if (item->type != type) continue;
    if (!exceptWorn || !item->worn()) pieces += item->num;
  }
  return pieces;
}

std::vector<Ref<ItemVo>> BagVo::entriesFor(const Cost::Item& need) const {
  auto all = only(items, [&](auto& item) { return item->type == need.typeId; });
  // The sort key is -1 for the requested entry, 0 for entries not worn and 1 for worn ones. The
  // sort must be stable so that entries with equal keys stay in order of arrival.
  std::ranges::stable_sort(all, {}, [&](auto& item) { return item->id == need.entry ? -1 : int(item->worn()); });
  size_t enough = 0;
  // For 5 pieces from entries of 3, 4 and 2, `left` goes 5, 2, -2, so the first two entries are
  // kept. If the bag has too few pieces, all matching entries are kept.
  for (int left = need.num; left > 0 && enough < all.size(); ++enough) left -= all[enough]->num;
  all.resize(enough);
  return all;
}

std::vector<Ref<ItemVo>> BagVo::take(const Cost::Item& need) {
  auto touched = entriesFor(need);
  // With the same numbers, 3 pieces come from the first entry, which is removed, and 2 from the
  // second, which keeps 2.
  for (int left = need.num; auto& item : touched) {
    int taken = std::min(left, item->num);
    left -= taken;
    // Removing from `items` is possible here because the loop runs over the separate list
    // `touched`. That list also keeps a removed entry alive for the caller, with num 0.
    if ((item->num -= taken) == 0) removeItem(item->id);
  }
  return touched;
}

void BagVo::add(const Ref<ItemVo>& entry) {
  items.push_back(entry);
  auto& history = *Master->history;
  // The library lists kinds, not pieces, so a kind that is already known isn't added again.
  if (entry->itemType() == ItemType::TYPE_EQUIP && !history.knowsEquip(entry->type))
    history.equipLib.push_back(std::to_string(entry->type));
}

bool BagVo::holds(const std::vector<Cost::Item>& needs, bool exceptWorn) const {
  return std::ranges::all_of(needs, [&](auto& need) { return count(need.typeId, exceptWorn) >= need.num; });
}

std::vector<Ref<ItemVo>> BagVo::getItemArr() const { return only(items, plain); }
std::vector<Ref<ItemVo>> BagVo::getItemArrUseable() const { return only(getItemArr(), &ItemVo::useable); }
std::vector<Ref<ItemVo>> BagVo::sellableItems() const { return only(getItemArr(), &ItemVo::sellable); }
std::vector<Ref<ItemVo>> BagVo::alchemyMaterialItems() const {
  return only(sellableItems(),
              [](auto& item) { return item->itemType() == ItemType::TYPE_MATERIAL && item->showNum() > 0; });
}

std::vector<Ref<EquipVo>> BagVo::getEquipArr(int part) const {
  std::vector<Ref<EquipVo>> kept;
  // The cast skips entries that aren't equipment. A part of -1 accepts equipment for any part.
  for (auto& item : items)
    if (auto equip = std::dynamic_pointer_cast<EquipVo>(item);
        equip && !equip->isUsed && (part == -1 || equip->part() == part))
      kept.push_back(equip);
  return kept;
}

std::vector<Ref<EggVo>> BagVo::getEggArr() const {
  std::vector<Ref<EggVo>> kept;
  for (auto& item : items)
    if (auto egg = std::dynamic_pointer_cast<EggVo>(item)) kept.push_back(egg);
  return kept;
}

Ref<ItemVo> BagVo::removeItem(int64_t id) {
  auto item = find(id);
  // For an unknown id, `item` is null and matches no entry, so the bag stays unchanged.
  std::erase(items, item);
  return item;
}
