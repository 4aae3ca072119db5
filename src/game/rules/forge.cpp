/*
 * Checks the chosen materials against the formulas, prices them and marks the station as busy. The
 * list of types has one entry per piece, repeats included.
 */
#include "game/rules/forge.h"

#include <algorithm>

#include "game/model/equip_build_vo.h"
#include "runtime/core/lists.h"

std::vector<int> Forge::types() const { return each(pieces, &ItemVo::type); }

const char* Forge::refusal() const {
  if (station.starting) return "这个炼金槽正在使用中。";
  auto material = [](auto& piece) { return piece->itemType() == ItemType::TYPE_MATERIAL; };
  if (pieces.size() > MOST_PIECES || !std::ranges::all_of(pieces, material)) return "这不是炼金材料。";
  return Formula::exists(types()) ? nullptr : "材料太单一了...炼不出什么东西的样子,换个配方试试吧！";
}

// Merges pieces by bag entry, not by type: entries 7, 7 and 9 become two pieces of 7 and one of 9.
Cost Forge::price() const {
  Cost cost{.money = Formula::terms(types())["cost"].whole()};
  for (auto& piece : pieces) {
    auto same = std::ranges::find(cost.items, piece->id, &Cost::Item::entry);
    if (same == cost.items.end())
      cost.items.push_back({piece->type, 1, piece->id});
    else
      ++same->num;
  }
  return cost;
}

void Forge::apply() const {
  station.itemTypes = types();
  station.starting = true;
}
