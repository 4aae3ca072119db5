#include "game/model/equip_build_vo.h"

#include <algorithm>

#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"

std::vector<MaterialAmount> MaterialAmount::listOf(const Value& rows) {
  std::vector<MaterialAmount> all;
  for (auto& row : rows.list()) all.push_back({row["name"].text(), row["value"].whole()});
  return all;
}

void MaterialAmount::add(std::vector<MaterialAmount>& totals, const Value& rows) {
  for (auto& more : listOf(rows)) {
    auto same = std::find_if(totals.begin(), totals.end(), [&](auto& one) { return one.name == more.name; });
    if (same == totals.end())
      totals.push_back(more);
    else
      same->value += more.value;
  }
}

void BuildMaterialVo::buildByItemVoArr(const std::vector<Ref<ItemVo>>& items) {
  for (auto& item : items) {
    ++cores[item->type];
    for (auto& one : MaterialAmount::listOf(item->material())) materials[one.name] += one.value;
  }
}

bool EquipBuildVo::check(const BuildMaterialVo& given) const {
  auto enough = [](const auto& has, const auto& key, int value) {
    auto at = has.find(key);
    return at != has.end() && at->second >= value;
  };
  return std::all_of(
             core.begin(), core.end(),
             [&](const MaterialAmount& one) { return enough(given.cores, Value(one.name).whole(), one.value); }) &&
         std::all_of(material.begin(), material.end(),
                     [&](const MaterialAmount& one) { return enough(given.materials, one.name, one.value); });
}

int Formula::level(const std::vector<int>& itemTypes) {
  int total = 0;
  for (int type : itemTypes)
    for (auto& one : MaterialAmount::listOf(Table::item_info[type].material)) total += one.value;
  for (auto& step : GameMath::alchemyFormulaLevel().list())
    if (step["num"].whole() >= total) return step["lv"].whole();
  return 1;
}

bool Formula::exists(const std::vector<int>& types) {
  std::vector<Ref<ItemVo>> pieces;
  for (int type : types) pieces.push_back(make<ItemVo>(type, 1));
  BuildMaterialVo given;
  given.buildByItemVoArr(pieces);
  return std::ranges::any_of(Table::equipbuild_list, [&](auto& recipe) { return recipe.check(given); });
}

std::string MaterialType::name(const std::string& key) { return Table::setting["materialDic"][key].text(); }

std::vector<std::string> MaterialType::getMaterialsTip(const std::vector<int>& types) {
  std::vector<MaterialAmount> totals;
  for (int type : types) MaterialAmount::add(totals, Table::item_info[type].material);
  std::stable_sort(totals.begin(), totals.end(), [](auto& a, auto& b) { return a.value > b.value; });
  std::vector<std::string> tips;
  for (auto& one : totals) tips.push_back(name(one.name) + "×" + std::to_string(one.value));
  return tips;
}
