// The forging stations.
#include "framework/maths/random.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/rules/places.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
constexpr int MOST_PIECES = 4;

AlchemyStackVo& workingStation(Keeper& keeper, int64_t id) {
  auto& station = keeper.station(id);
  require(station.starting, "这个炼金槽是空的。");
  return station;
}

// One of the recipes that the pieces satisfy, by its chance; of these only the finest and those just below compete.
int forgedType(const std::vector<int>& itemTypes) {
  std::vector<Ref<ItemVo>> pieces;
  for (int type : itemTypes) pieces.push_back(make<ItemVo>(type, 1));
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
  keeper.perform(nextStation());
  return Value::object({{"alchemyStack", rowOf(addStation(keeper))}});
}

Value alchemyStart(Keeper& keeper, const Request& request) {
  auto& station = keeper.station(request.id("alChemyStackId"));
  require(!station.starting, "这个炼金槽正在使用中。");
  std::vector<int> types;
  for (auto& material : request.body["materialDic"].list()) {
    auto& item = keeper.item(material["itemId"].big());
    int num = Request::number(material["num"], 1, MOST_PIECES);
    require(item.itemType() == ItemType::TYPE_MATERIAL, "这不是炼金材料。");
    takeItem(keeper, item, num);
    types.insert(types.end(), size_t(num), item.type);
  }
  require(types.size() <= MOST_PIECES, "数量异常。");
  require(Formula::exists(types), "材料太单一了...炼不出什么东西的样子,换个配方试试吧！");
  station.starting = true;
  station.itemTypes = types;
  auto& level = station.curFormulaLevelInfo();
  keeper.pay({.money = level["cost"].whole()});
  station.endTime = ServerClock::seconds() + level["time"].whole();
  return Value::object({{"endTime", station.endTime * 1000}, {"cost", level["cost"]}});
}

Value alchemySpeed(Keeper& keeper, const Request& request) {
  auto& station = workingStation(keeper, request.id("stackId"));
  int num = request.number("num", 1, 100);
  takeItems(keeper, GameMath::alchemySpeedItemId(), num);
  station.endTime -= num * AlchemyCenter::alchemySpeedTime;
  return Value::object({{"endTime", station.endTime * 1000}});
}

Value alchemyComplete(Keeper& keeper, const Request& request) {
  auto& station = workingStation(keeper, request.id("alchemyStackId"));
  require(ServerClock::due(station.endTime), "炼金还没有完成。");
  auto piece = make<EquipVo>(forgedType(station.itemTypes));
  piece->buildAuto(Random::number(0, houseRule("forge")["luck"].num()));
  for (auto& one : Abilities::EQUIP_PARAS) (*piece).*one.value = roundHalfUp((*piece).*one.value);
  station.starting = false;
  station.itemTypes.clear();
  countForWeek(keeper, "alchemy");
  return Value::object({{"item", giveItem(keeper, piece)}});
}

const Service alchemyStackService("alchemyStackService", {{"alchemyOpen", alchemyOpen},
                                                          {"alchemyStart", alchemyStart},
                                                          {"alchemySpeed", alchemySpeed},
                                                          {"alchemyComplete", alchemyComplete}});
}  // namespace
