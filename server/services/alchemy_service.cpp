// The forging stations.
#include "framework/maths/random.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/model/equip_vo.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
constexpr int MOST_PIECES = 4;

Sheet& workingStation(Keeper& keeper, int64_t id) {
  auto& station = keeper.sheet("station", id);
  require(station["starting"].flag(), "这个炼金槽是空的。");
  return station;
}

// One of the recipes that the pieces satisfy, by its chance; of these only the finest and those just below compete.
int forgedType(const Value& itemTypes) {
  std::vector<Ref<ItemVo>> pieces;
  for (auto& type : itemTypes.list()) pieces.push_back(make<ItemVo>(type.whole(), 1));
  BuildMaterialVo given;
  given.buildByItemVoArr(pieces);
  int finest = 0;
  for (auto& recipe : Table::equipbuild_list)
    if (recipe.check(given)) finest = std::max(finest, ItemVo::getQuality(recipe.type));
  Value::List candidates;
  for (auto& recipe : Table::equipbuild_list)
    if (recipe.check(given) && ItemVo::getQuality(recipe.type) >= finest - 1)
      candidates.push_back(Value::object({{"type", recipe.type}, {"value", recipe.chance}}));
  require(!candidates.empty(), "材料太单一了...炼不出什么东西的样子,换个配方试试吧！");
  return Random::elementWithChance(candidates)["type"].whole();
}

Value alchemyOpen(Keeper& keeper, const Request&) {
  auto& price = Table::alchemyStack_price[keeper.sheets("station").size()];
  require(!price.none(), "已经达到上限了。");
  keeper.pay(Cost::of(price));
  return Value::object({{"alchemyStack", addStation(keeper).data()}});
}

Value alchemyStart(Keeper& keeper, const Request& request) {
  auto& station = keeper.sheet("station", request.id("alChemyStackId"));
  require(!station["starting"].flag(), "这个炼金槽正在使用中。");
  std::vector<int> types;
  for (auto& material : request.body["materialDic"].list()) {
    auto& item = keeper.item(material["itemId"].big());
    int num = Request::number(material["num"], 1, MOST_PIECES);
    require(item.itemType() == ItemType::TYPE_MATERIAL, "这不是炼金材料。");
    takeItem(keeper, item, num);
    types.insert(types.end(), size_t(num), item.type);
  }
  require(types.size() <= MOST_PIECES, "数量异常。");
  auto forge = AlchemyCenter::getIns();
  require(forge->checkAlchemyFormula(types), "材料太单一了...炼不出什么东西的样子,换个配方试试吧！");
  auto& level = GameMath::alchemyFormulaCost()[forge->getFormulaLevel(types)];
  keeper.pay({.money = level["cost"].whole()});
  station.set({{"starting", 1},
               {"endTime", (ServerClock::seconds() + level["time"].whole()) * 1000},
               {"itemTypes", listOf(types).json()}});
  return Value::object({{"endTime", station["endTime"]}, {"cost", level["cost"]}});
}

Value alchemySpeed(Keeper& keeper, const Request& request) {
  auto& station = workingStation(keeper, request.id("stackId"));
  int num = request.number("num", 1, 100);
  takeItems(keeper, GameMath::alchemySpeedItemId(), num);
  station.add("endTime", -num * AlchemyCenter::alchemySpeedTime * 1000);
  return Value::object({{"endTime", station["endTime"]}});
}

Value alchemyComplete(Keeper& keeper, const Request& request) {
  auto& station = workingStation(keeper, request.id("alchemyStackId"));
  require(ServerClock::due(station["endTime"].big() / 1000), "炼金还没有完成。");
  auto piece = make<EquipVo>(forgedType(Value::parse(station["itemTypes"].text())));
  piece->buildAuto(Random::number(0, houseRule("forge")["luck"].num()));
  for (auto& one : Abilities::EQUIP_PARAS) (*piece).*one.value = roundHalfUp((*piece).*one.value);
  station.set({{"starting", 0}, {"itemTypes", ""}});
  countForWeek(keeper, "alchemy");
  return Value::object({{"item", giveItem(keeper, piece)}});
}

const Service alchemyStackService("alchemyStackService", {{"alchemyOpen", alchemyOpen},
                                                          {"alchemyStart", alchemyStart},
                                                          {"alchemySpeed", alchemySpeed},
                                                          {"alchemyComplete", alchemyComplete}});
}  // namespace
