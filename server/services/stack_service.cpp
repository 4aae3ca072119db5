// The slots in which eggs hatch and monsters grow up.
#include "game/model/stack_vo.h"
#include "game/rules/growth.h"
#include "game/rules/monster_ownership.h"
#include "game/rules/places.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
Value stackOpen(Keeper& keeper, const Request& request) {
  int openType = request.number("openType", StackOpenType::GOLD, StackOpenType::KE);
  int position = request.number("position", 0, maxSlots() - 1);
  require(std::ranges::none_of(keeper->stacks, [&](auto& stack) { return stack->position == position; }),
          "这里已经有窝了。");
  keeper.perform(nextSlot(openType == StackOpenType::GOLD ? Currency::MONEY : Currency::KE));
  return Value::object({{"stack", rowOf(addStack(keeper, openType, position))}});
}

Value stackAddMonster(Keeper& keeper, const Request& request) {
  auto& eggs = request.body["eggs"].list();
  require(!eggs.empty(), Request::MALFORMED);
  auto placed = listOf(eggs, [&](const Value& one) {
    auto& stack = keeper.stack(one["stackId"].big(one["stackid"].big()));  // the game uses both spellings
    auto egg = keeper.item(one["itemId"].big());
    keeper.perform(Hatch{stack, *egg});
    return Value::object({{"stackId", stack.id}, {"monster", rowOf(hatchIn(keeper, stack, egg->type))}});
  });
  return Value::object({{"monsters", placed}});
}

// Completes the growth of a monster. Returns the experience that the keeper gets for it.
int finishGrowth(Keeper& keeper, const StackVo& stack, MonsterVo& mon) {
  auto& rules = houseRule("growth");
  for (auto& attribute : GROWTH_ATTRIBUTES)
    grow(mon, attribute, stack.*attribute.bred * rules["fineBreedingShare"].num());
  enterInLibrary(mon);
  ++keeper->history->numFeedMonsters[mon.type];
  countForWeek(keeper, "feedStar" + std::to_string(mon.star()));
  return rules["keeperExpByStar"][mon.star()].whole();
}

Value stackCheckProcess(Keeper& keeper, const Request&) {
  Value::List changes, adults;
  int exp = 0;
  for (auto& stack : keeper->stacks) {
    if (stack->isEmpty()) continue;
    auto& mon = keeper.monster(stack->monsterId);
    int mode = ServerClock::due(mon.timeStart + mon.timeTotal()) ? MonsterVo::GROWN
               : ServerClock::due(mon.timeStart + mon.time_1())  ? MonsterVo::YOUNG
                                                                 : MonsterVo::EGG;
    if (mode <= mon.mode) continue;
    mon.mode = mode;
    changes.push_back(Value::object({{"monsterId", mon.id}, {"mode", mode}}));
    if (mode != MonsterVo::GROWN) continue;
    exp += finishGrowth(keeper, *stack, mon);
    auto grown = partOf(rowOf(mon), {"gAtk", "gDef", "gHp", "gDex"});
    grown.set("monsterId", mon.id);
    adults.push_back(grown);
  }
  keeper->exp += exp;
  return Value::object({{"datas", changes}, {"stackMonsterInfos", adults}, {"allExp", exp}});
}

Value stackSpeedUp(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  keeper.perform(SpeedUpGrowth{mon, request.number("num", 1, 1000)});
  return Value::object({{"startTime", mon.timeStart}});  // in seconds; all other times are in milliseconds
}

Value stackTransferMonster(Keeper& keeper, const Request& request) {
  for (auto& move : request.body["datas"].list())
    for (int64_t id : Request::ids(move["monsterId"])) {
      auto& mon = adultOf(keeper, id);
      require(mon.process == MonsterProcess::IN_STACK, "这只魔物不在窝里。");
      keeper.perform(MoveIn{mon, keeper.room(move["roomId"].big())});
    }
  return {};
}

Value stackGrowthNumber(Keeper& keeper, const Request& request) {
  auto name = request.text("name");
  return done(keeper,
              FineBreeding{keeper.stack(request.id("stackId")), attributeNamed(name.substr(0, name.rfind("Num")))});
}

const Service stackService("stackService", {{"stackOpen", stackOpen},
                                            {"stackAddMonster", stackAddMonster},
                                            {"stackCheckProcess", stackCheckProcess},
                                            {"stackSpeedUp", stackSpeedUp},
                                            {"stackTransferMonster", stackTransferMonster},
                                            {"stackGrowthNumber", stackGrowthNumber}});
}  // namespace
