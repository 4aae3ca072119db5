/*
 * Computes how monsters gain experience, exchange growth values and raise their potential.
 * Potential grows up to a cap set by the potential level; once all attributes reach it, a
 * breakthrough raises that level and with it the cap.
 */
#include "game/rules/growth.h"

#include <algorithm>

#include "game/tables/table.h"

// Experience is a running total that levels don't use up. If levels 2 and 3 need 100 and 250, a
// gain of 300 from zero leads straight to level 3.
int gainExp(MonsterVo& mon, int64_t exp) {
  int gained = int(std::min<int64_t>(exp, mon.feedExpMax()));
  mon.exp += gained;
  while (mon.level < mon.maxLevel() && mon.exp >= Table::monster_level[mon.level + 1]) ++mon.level;
  return gained;
}

double potentialCap(const MonsterVo& mon, const GrowthAttribute& attribute) {
  auto& row = Table::potential_info.potential[mon.job()][mon.star()];
  std::string name = attribute.name;
  // Level 1 gives the bare base value: with base 50 and 10 per level, level 3 allows 70.
  return row[name].num() + (mon.potentialLevel - 1) * row[name + "TpAdd"].num();
}

int breakthroughExp(const MonsterVo& food, int ofType) {
  auto& settings = Table::game_setting;
  return food.type == ofType || food.type == settings.specialFood ||
         (food.type == settings.specialFood14 && MonsterVo::getStar(ofType) < 5);
}

void SwapGrowth::apply() const {
  for (auto& attribute : GROWTH_ATTRIBUTES) std::swap(first.*attribute.growth, second.*attribute.growth);
  first.buildQuality();
  second.buildQuality();
}

const char* FineBreeding::refusal() const {
  auto mon = slot.getMon();
  if (!mon || mon->mode == MonsterVo::GROWN) return "这只魔物已经长大了。";
  // Two limits apply: the slot's total number of steps, and MOST_STEPS for this attribute.
  return slot.curJxhNum() < slot.maxJxhNum() && slot.*attribute.bred < MOST_STEPS ? nullptr
                                                                                  : "精细化培育的次数用完了。";
}

int TalentPotion::item() { return Table::game_setting.czPotion; }
int RaisePotential::stone(int element) { return Table::potential_info.potentialElementItem[element].whole(); }

const char* BreakThrough::refusal() const {
  // An empty price stands for the last level, so price() must stay empty there.
  if (price().items.empty()) return "已经达到上限了。";
  bool full = std::ranges::all_of(GROWTH_ATTRIBUTES, [&](auto& attribute) {
    // Here a refusal is the wanted answer: it means that the attribute has reached its cap.
    return RaisePotential{mon, attribute}.refusal();
  });
  return full ? nullptr : "潜能还没有全部激发。";
}
Cost BreakThrough::price() const {
  Cost cost;
  if (mon.potentialLevel >= Table::potential_info.maxPotentialLevel) return cost;
  auto& types = Table::potential_info.elementItem[mon.element()];
  if (auto counts = Table::potential_info.potentialLevelItem[mon.star()][mon.potentialLevel].map())
    for (auto& [grade, num] : counts->rows()) cost.items.push_back({types[grade].whole(), num.whole()});
  return cost;
}
