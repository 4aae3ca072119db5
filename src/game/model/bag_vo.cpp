#include "game/model/bag_vo.h"

#include <algorithm>

#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"

namespace {
template <class Keep>
std::vector<Ref<ItemVo>> plain(const std::vector<Ref<ItemVo>>& items, const Keep& keep) {
  std::vector<Ref<ItemVo>> kept;
  for (auto& item : items)
    if (int kind = item->itemType(); kind != ItemType::TYPE_EQUIP && kind != ItemType::TYPE_EGG && keep(*item))
      kept.push_back(item);
  return kept;
}
}  // namespace

Ref<ItemVo> BagVo::find(int64_t id) const {
  auto at = std::ranges::find_if(items, [&](auto& item) { return item->id == id; });
  return at == items.end() ? nullptr : *at;
}

int BagVo::count(int type, bool exceptWorn) const {
  int pieces = 0;
  for (auto& item : items) {
    if (item->type != type) continue;
    if (!exceptWorn || !item->worn()) pieces += item->num;
  }
  return pieces;
}

std::vector<Ref<ItemVo>> BagVo::take(int type, int num) {
  std::vector<Ref<ItemVo>> touched;
  std::ranges::copy_if(items, std::back_inserter(touched), [&](auto& item) { return item->type == type; });
  std::stable_partition(touched.begin(), touched.end(), [](auto& item) { return !item->worn(); });
  auto end = touched.begin();
  for (; end != touched.end() && num > 0; ++end) {
    int taken = std::min(num, (*end)->num);
    (*end)->num -= taken, num -= taken;
    if ((*end)->num == 0) removeItem((*end)->id);
  }
  touched.erase(end, touched.end());
  return touched;
}

bool BagVo::holds(const std::vector<Cost::Item>& needs, bool exceptWorn) const {
  return std::ranges::all_of(needs, [&](auto& need) { return count(need.typeId, exceptWorn) >= need.num; });
}

std::vector<Ref<ItemVo>> BagVo::getItemArr() const {
  return plain(items, [](const ItemVo&) { return true; });
}
std::vector<Ref<ItemVo>> BagVo::getItemArrUseable() const {
  return plain(items, [](const ItemVo& item) { return item.useable(); });
}
std::vector<Ref<ItemVo>> BagVo::sellableItems() const {
  return plain(items, [](const ItemVo& item) { return item.sellable(); });
}
std::vector<Ref<ItemVo>> BagVo::alchemyMaterialItems() const {
  return plain(items, [](const ItemVo& item) {
    return item.itemType() == ItemType::TYPE_MATERIAL && item.sellable() && item.showNum() > 0;
  });
}

std::vector<Ref<EquipVo>> BagVo::getEquipArr(int part) const {
  std::vector<Ref<EquipVo>> kept;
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
  auto at = std::find_if(items.begin(), items.end(), [&](const Ref<ItemVo>& item) { return item->id == id; });
  if (at == items.end()) return nullptr;
  auto item = *at;
  items.erase(at);
  return item;
}
