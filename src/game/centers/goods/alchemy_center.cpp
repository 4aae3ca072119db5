#include "game/centers/goods/alchemy_center.h"

#include <algorithm>

#include "game/model/alchemy_stack_vo.h"
#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/tables/table.h"

Ref<AlchemyCenter> AlchemyCenter::getIns() { return getInstanceOrCreate<AlchemyCenter>(); }

Ref<AlchemyStackVo> AlchemyCenter::getAlchemyStackByAlchemyStackData(const Value& data) {
  auto stack = make<AlchemyStackVo>();
  stack->id = data["id"].whole();
  stack->starting = data["starting"].whole() == 1;
  stack->endTime = data["endTime"].big() / 1000;
  if (auto types = data["itemTypes"].text(); stack->starting && !types.empty()) {
    auto list = Value::parse(types, "itemTypes");
    for (auto& type : list.list()) stack->itemTypes.push_back(type.whole());
  }
  return stack;
}

int AlchemyCenter::getFormulaLevel(const std::vector<int>& itemTypes) const {
  int total = 0;
  for (int type : itemTypes)
    for (auto& one : MaterialAmount::listOf(Table::item_info[type].material)) total += one.value;
  for (auto& step : GameMath::alchemyFormulaLevel().list())
    if (step["num"].whole() >= total) return step["lv"].whole();
  return 1;
}

bool AlchemyCenter::checkAlchemyFormula(const std::vector<int>& types) const {
  std::vector<Ref<ItemVo>> pieces;
  for (int type : types) pieces.push_back(make<ItemVo>(type, 1));
  BuildMaterialVo given;
  given.buildByItemVoArr(pieces);
  return std::ranges::any_of(Table::equipbuild_list, [&](auto& recipe) { return recipe.check(given); });
}
