// The forging stations.
#include "framework/maths/random.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/rules/forge.h"
#include "game/rules/places.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
// Chooses at random among the recipes that the pieces satisfy, weighted by the recipes' chances, and returns the item
// type of the product. Only recipes of the best quality among them, and of the quality just below, are considered.
int forgedType(const std::vector<int>& itemTypes) {
  auto recipes = Formula::recipes(itemTypes);
  // With recipes of the qualities 2, 3, 4 and 4, the finest is 4, so 3 and 4 remain and 2 drops
  // out.
  int finest = 0;
  for (auto recipe : recipes) finest = std::max(finest, ItemVo::getQuality(recipe->type));
  Value::List candidates;
  for (auto recipe : recipes)
    if (ItemVo::getQuality(recipe->type) >= finest - 1)
      candidates.push_back(Value::object({{"type", recipe->type}, {"value", recipe->chance}}));
  // The finest recipe is itself a candidate, so the list is empty only if the pieces satisfy no
  // recipe.
  require(!candidates.empty(), "材料太单一了...炼不出什么东西的样子,换个配方试试吧！");
  return Random::elementWithChance(candidates)["type"].whole();
}

Value alchemyOpen(Keeper& keeper, const Request&) {
  // Comes first, so that a refusal leaves the keeper without a new station.
  keeper.perform(nextStation());
  return Value::object({{"alchemyStack", rowOf(addStation(keeper))}});
}

Value alchemyStart(Keeper& keeper, const Request& request) {
  auto& station = keeper.station(request.id("alChemyStackId"));
  std::vector<Ref<ItemVo>> pieces;
  // Repeats the item once per piece: a num of 3 puts it into the list three times. The limit
  // applies to one entry of the request, not to the whole list.
  for (auto& material : request.body["materialDic"].list())
    pieces.insert(pieces.end(), size_t(Request::number(material["num"], 1, Forge::MOST_PIECES)),
                  keeper.item(material["itemId"].big()));
  keeper.perform(Forge{station, pieces});
  auto& level = station.curFormulaLevelInfo();
  station.endTime = ServerClock::seconds() + level["time"].whole();
  // The station keeps its end time in seconds, but the reply has milliseconds.
  return Value::object({{"endTime", station.endTime * 1000}, {"cost", level["cost"]}});
}

Value alchemySpeed(Keeper& keeper, const Request& request) {
  // The station's id has a different key in each of the three operations that read it:
  // alChemyStackId, stackId and alchemyStackId.
  auto& station = keeper.station(request.id("stackId"));
  keeper.perform(SpeedUpForge{station, request.number("num", 1, 100)});
  return Value::object({{"endTime", station.endTime * 1000}});
}

Value alchemyComplete(Keeper& keeper, const Request& request) {
  auto& station = keeper.station(request.id("alchemyStackId"));
  require(station.starting, "这个炼金槽是空的。");
  require(ServerClock::due(station.endTime), "炼金还没有完成。");
  // Reads the types of the pieces from the station, so it has to come before station.empty().
  auto piece = make<EquipVo>(forgedType(station.itemTypes));
  piece->buildAuto(Random::number(0, houseRule("forge")["luck"].num()));
  // Rounds the values that buildAuto() has produced, before the piece is given to the keeper and
  // sent.
  for (auto& one : Abilities::EQUIP_PARAS) (*piece).*one.value = roundHalfUp((*piece).*one.value);
  // Frees the station for the next forging, and makes a second claim fail at the first check.
  station.empty();
  countForWeek(keeper, "alchemy");
  return Value::object({{"item", giveItem(keeper, piece)}});
}

const Service alchemyStackService("alchemyStackService", {{"alchemyOpen", alchemyOpen},
                                                          {"alchemyStart", alchemyStart},
                                                          {"alchemySpeed", alchemySpeed},
                                                          {"alchemyComplete", alchemyComplete}});
}  // namespace
