/*
 * Turns price data into a Cost, multiplies it, and lists it as entries for display. CostShowVo
 * branches on its type: items are looked up in ItemVo by typeId, currencies in RewardType or
 * RewardShowVo by the type's name.
 */
#include "game/model/cost_vo.h"

#include "game/model/item_vo.h"
#include "game/model/reward_vo.h"
#include "runtime/core/clamp.h"
#include "runtime/core/mapper.h"
#include "ui/texts/lang.h"

int CostShowVo::quality() const {
  if (type == CostType::ITEM) return ItemVo::getQuality(typeId);
  int currency = RewardType::quality(type);
  // A currency for which RewardType gives 0 gets quality 1.
  return currency ? currency : 1;
}
std::string CostShowVo::imgSrc() const {
  return type == CostType::ITEM ? ItemVo::getImgSrc(typeId) : RewardShowVo(type).imgsrc();
}
std::string CostShowVo::name() const {
  return type == CostType::ITEM ? ItemVo::getName(typeId) : RewardType::name(type);
}
std::string CostShowVo::tip() const {
  auto from = type == CostType::ITEM ? ItemVo::getFrom(typeId) : "";
  return from.empty() ? name() : name() + lang("<br/>获取途径:") + from;
}

// Copies only the Cost part out of the temporary CostVo; the items are held by value, so they
// survive it.
Cost Cost::of(const Value& row) { return CostVo(row); }

Cost Cost::ofNeeds(const Value& needs) {
  Cost cost;
  // The item type is called `type` in these rows, but `typeId` in those that setByVo reads.
  for (auto& need : needs.list()) cost.items.push_back({need["type"].whole(), need["num"].whole()});
  return cost;
}

Cost Cost::times(int count) const {
  // Multiplies as double, because a product such as 50000 × 50000 doesn't fit in an int and would
  // overflow before clampedInt could limit it.
  auto all = [&](int one) { return clampedInt(double(one) * count); };
  Cost cost{all(money), all(ke), all(ti), items};
  // The items were copied whole, so each keeps its `entry`; only the amount is multiplied.
  for (auto& item : cost.items) item.num = all(item.num);
  return cost;
}

void CostVo::setByVo(const Value& cost) {
  Mapper::fillVariables(*this, cost);
  if (cost["items"].none()) return;
  // Items in the data replace the earlier ones instead of adding to them.
  items.clear();
  for (auto& item : cost["items"].list()) items.push_back({item["typeId"].whole(), item["num"].whole()});
}

std::vector<Ref<CostShowVo>> CostVo::getShowArray(bool showMoney, bool showKe, bool showTi,
                                                  const std::string& exceptItemType) const {
  std::vector<Ref<CostShowVo>> lines;
  if (showMoney && money > 0) lines.push_back(make<CostShowVo>(CostType::MONEY, 0, money));
  if (showKe && ke > 0) lines.push_back(make<CostShowVo>(CostType::KE, 0, ke));
  if (showTi && ti > 0) lines.push_back(make<CostShowVo>(CostType::TI, 0, ti));
  for (auto& item : items)
    if (std::to_string(item.typeId) != exceptItemType)
      lines.push_back(make<CostShowVo>(CostType::ITEM, item.typeId, item.num));
  return lines;
}
