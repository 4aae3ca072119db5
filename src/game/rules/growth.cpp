#include "game/rules/growth.h"

#include <algorithm>

#include "game/model/game_math.h"
#include "game/model/gifts.h"
#include "game/model/item_vo.h"
#include "game/tables/table.h"

static constexpr auto AT_LIMIT = "已经达到上限了。";

double potentialCap(const MonsterVo& mon, const Gift& gift) {
  auto& row = Table::potential_info["potential"][mon.job()][mon.star()];
  std::string name = gift.name;
  return row[name].num() + (mon.potentialLevel - 1) * row[name + "TpAdd"].num();
}

int breakthroughExp(const MonsterVo& food, int ofType) {
  auto& settings = Table::game_setting;
  return food.type == ofType || food.type == settings["specialFood"].whole() ||
         (food.type == settings["specialFood14"].whole() && MonsterVo::getStar(ofType) < 5);
}

const char* SwapGrowth::refusal() const {
  return first.id != second.id && first.type == second.type ? nullptr : "只有两只同种魔物才能交换成长。";
}
Cost SwapGrowth::price() const { return {.money = GameMath::getSwitchMoney(first.star())}; }
void SwapGrowth::apply() const {
  for (auto& gift : GIFTS) std::swap(first.*gift.growth, second.*gift.growth);
  first.buildQuality();
  second.buildQuality();
}

const char* FineBreeding::refusal() const {
  auto mon = slot.getMon();
  if (!mon || mon->mode == MonsterVo::GROWN) return "这只魔物已经长大了。";
  return slot.curJxhNum() < slot.maxJxhNum() && slot.*gift.bred < MOST_STEPS ? nullptr : "精细化培育的次数用完了。";
}
Cost FineBreeding::price() const { return {.items = {{slot.getMon()->getJxhItemType(), 1}}}; }
void FineBreeding::apply() const { ++(slot.*gift.bred); }

const char* TalentPotion::refusal() const {
  return mon.quality < BEST_QUALITY ? nullptr : "只可对【S】品质以下的魔物使用。";
}
Cost TalentPotion::price() const { return {.items = {{Table::game_setting["czPotion"].whole(), 1}}}; }

const char* RaisePotential::refusal() const {
  return mon.*gift.potential < potentialCap(mon, gift) ? nullptr : AT_LIMIT;
}
Cost RaisePotential::price() const {
  return {.items = {{Table::potential_info["potentialElementItem"][mon.element()].whole(), 1}}};
}

const char* BreakThrough::refusal() const {
  if (mon.potentialLevel >= Table::potential_info["maxPotentialLevel"].whole() || price().items.empty())
    return AT_LIMIT;
  bool full = std::ranges::all_of(GIFTS, [&](auto& gift) { return mon.*gift.potential >= potentialCap(mon, gift); });
  return full ? nullptr : "潜能还没有全部激发。";
}
Cost BreakThrough::price() const {
  Cost cost;
  auto& types = Table::potential_info["elementItem"][mon.element()];
  if (auto counts = Table::potential_info["potentialLevelItem"][mon.star()][mon.potentialLevel].map())
    for (auto& [grade, num] : counts->rows()) cost.items.push_back({types[grade].whole(), num.whole()});
  return cost;
}
void BreakThrough::apply() const { ++mon.potentialLevel; }

const char* SendGift::refusal() const {
  if (mon.feel >= mon.maxFeel()) return "需要与魔物建立更深的羁绊";
  int kind = gift.itemType();
  return gift.sellable() && kind != ItemType::TYPE_EGG && kind != ItemType::TYPE_EQUIP ? nullptr
                                                                                       : "这件道具不能当作礼物。";
}
Cost SendGift::price() const { return {.items = {{gift.type, 1}}}; }
