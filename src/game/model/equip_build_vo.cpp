/*
 * Works out what a set of pieces can be forged into. buildByItemVoArr adds up the cores and
 * materials that the pieces provide, and check compares these totals with one recipe;
 * Formula::recipes does so for the whole table. Formula::level takes a separate path: it reduces
 * the materials to one sum, whose level selects the terms.
 */
#include "game/model/equip_build_vo.h"

#include <algorithm>

#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

std::vector<MaterialAmount> MaterialAmount::listOf(const Value& rows) {
  return each(rows.list(), [](auto& row) { return MaterialAmount{row["name"].text(), row["value"].whole()}; });
}

void MaterialAmount::add(std::vector<MaterialAmount>& totals, const Value& rows) {
  for (auto& more : listOf(rows)) {
    // New names go to the end, so the totals keep the order of first appearance, which the stable
    // sort in getMaterialsTip preserves for equal amounts.
    auto same = std::find_if(totals.begin(), totals.end(), [&](auto& one) { return one.name == more.name; });
    if (same == totals.end())
      totals.push_back(more);
    else
      same->value += more.value;
  }
}

void BuildMaterialVo::buildByItemVoArr(const std::vector<Ref<ItemVo>>& items) {
  for (auto& item : items) {
    // Adds to the counts already there, so a fresh BuildMaterialVo is needed for each set of
    // pieces.
    ++cores[item->type];
    for (auto& one : MaterialAmount::listOf(item->material())) materials[one.name] += one.value;
  }
}

bool EquipBuildVo::check(const BuildMaterialVo& given) const {
  // Returns false if `kind` is missing, even if `needed` is 0.
  auto enough = [](auto& of, auto kind, int needed) {
    auto at = of.find(kind);
    return at != of.end() && at->second >= needed;
  };
  // Cores are counted by number, so the name of a core is converted first; materials are found by
  // name. A surplus doesn't matter.
  return std::ranges::all_of(core,
                             [&](auto& one) { return enough(given.cores, Value(one.name).whole(), one.value); }) &&
         std::ranges::all_of(material, [&](auto& one) { return enough(given.materials, one.name, one.value); });
}

int Formula::level(const std::vector<int>& itemTypes) {
  int total = 0;
  for (int type : itemTypes)
    for (auto& one : MaterialAmount::listOf(Table::item_info[type].material)) total += one.value;
  // Takes the first step whose `num` isn't below the total, so the steps must ascend: with 10 for
  // level 1 and 30 for level 2, a total of 18 gives level 2.
  for (auto& step : GameMath::alchemyFormulaLevel().list())
    if (step["num"].whole() >= total) return step["lv"].whole();
  return 1;
}

const Value& Formula::terms(const std::vector<int>& types) { return GameMath::alchemyFormulaCost()[level(types)]; }

std::vector<const EquipBuildVo*> Formula::recipes(const std::vector<int>& types) {
  BuildMaterialVo given;
  // Each type becomes a piece of its own, so a type given twice counts as two cores.
  given.buildByItemVoArr(each(types, [](int type) { return make<ItemVo>(type, 1); }));
  std::vector<const EquipBuildVo*> all;
  for (auto& recipe : Table::equipbuild_list)
    if (recipe.check(given)) all.push_back(&recipe);
  return all;
}

std::string MaterialType::name(const std::string& key) { return Table::setting.materialDic[key].text(); }

std::vector<std::string> MaterialType::getMaterialsTip(const std::vector<int>& types) {
  std::vector<MaterialAmount> totals;
  for (int type : types) MaterialAmount::add(totals, Table::item_info[type].material);
  std::stable_sort(totals.begin(), totals.end(), [](auto& a, auto& b) { return a.value > b.value; });
  return each(totals, [](auto& one) { return name(one.name) + "×" + std::to_string(one.value); });
}
