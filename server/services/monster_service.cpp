// Care for monsters: food, gifts, names, rooms, teams, growth and costumes. Potential and bonds have their own files.
#include "framework/maths/random.h"
#include "game/model/team_vo.h"
#include "game/rules/belongings.h"
#include "game/rules/bonds.h"
#include "game/rules/growth.h"
#include "game/rules/monster_ownership.h"
#include "runtime/core/lists.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
Value monsterIntensify(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("targetId"));
  auto foods = request.ids("foods");
  require(!foods.empty() && !holds(foods, mon.id), Request::MALFORMED);
  require(!mon.inExploreTeam, "当前魔物正在外出探索中");
  for (int64_t id : foods) {
    auto& food = adultOf(keeper, id);
    gainExp(mon, food.feed_exp());
    mon.tpexp += breakthroughExp(food, mon.type);
    keeper.perform(RemoveMonster{refTo(&food)});
  }
  while (mon.canTpLevelUp()) mon.localTpLevelUp();
  return partOf(rowOf(mon), {"exp", "tpExp", "level", "tpLevel"});
}

Value monsterSendGift(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  auto gift = keeper.item(request.id("itemId"));
  mon.canGift();  // called for its side effect: it limits how many gifts can be saved up
  mon.giftTime += GameMath::monGiftTime();
  require(ServerClock::due(mon.giftTime), "它现在还不想要礼物。");
  keeper.perform(SendGift{mon, *gift});
  int gained = std::clamp(gift->popular(), -mon.feel, std::max(0, mon.maxFeel() - mon.feel));
  mon.feel += gained;
  return Value::object({{"feel", mon.feel}, {"giftDate", mon.giftTime * 1000}, {"addFeel", gained}});
}

Value monsterNameUpdate(Keeper& keeper, const Request& request) {
  bool unnamed = request.body["name"].text().empty();  // then the game shows the species' name
  keeper.monster(request.id("monsterId")).nicName = unnamed ? "" : request.name("name");
  return {};
}

Value monsterSell(Keeper& keeper, const Request& request) {
  auto ids = request.ids("monsterIds");
  require(!ids.empty(), Request::MALFORMED);
  int money = 0;
  for (int64_t id : ids) {
    auto& mon = adultOf(keeper, id);
    money += mon.sell_money();
    keeper.perform(RemoveMonster{refTo(&mon)});
  }
  gainMoney(keeper, money);
  countForWeek(keeper, "sellMonMoney", money);
  return Value::object({{"money", money}});
}

Value monsterTranster2Room(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  require(mon.process == MonsterProcess::IN_ROOM, "这只魔物还在窝里。");
  return done(keeper, MoveIn{mon, keeper.room(request.id("roomId"))});
}

Value monsterExchange(Keeper& keeper, const Request& request) {
  return done(keeper, SwapGrowth{adultOf(keeper, request.id("monsterIdA")), adultOf(keeper, request.id("monsterIdB"))});
}

Value monsterLock(Keeper& keeper, const Request& request) {
  keeper.monster(request.id("monsterId")).lock = request.number("lock", 0, 1);
  return {};
}

Value monsterQualification(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monId"));
  keeper.perform(TalentPotion{mon});
  std::vector<const GrowthAttribute*> open;
  for (auto& attribute : GROWTH_ATTRIBUTES)
    if (canGrow(mon, attribute)) open.push_back(&attribute);
  grow(mon, *Random::randomArr(open).front(), houseRule("growth")["potionShare"].num());
  auto values = Value::object({});
  for (auto& attribute : GROWTH_ATTRIBUTES) values.set(attribute.name, double(mon.*attribute.growth));
  return values;
}

Value monsterSetSkin(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monsterId"));
  keeper.perform(Dress{mon, make<SkinVo>(request.number("skinType", 0, INT32_MAX))});
  return Value::object({{"monAdd", newBonuses(mon)}});
}

int positionIn(const TeamVo& team, const Request& request) {
  return request.number("position", 0, int(team.monsters.size()) - 1);
}

Value monsterPlaceBattleTeam(Keeper& keeper, const Request& request) {
  auto& team = teamNamed(keeper, request.text("battleTeamName"));
  return done(keeper, JoinTeam{team, positionIn(team, request), keeper.monster(request.id("monsterId"))});
}

Value monsterWithdrawBattleTeam(Keeper& keeper, const Request& request) {
  auto& team = teamNamed(keeper, request.text("battleTeamName"));
  team.monsters[size_t(positionIn(team, request))] = 0;
  return {};
}

const Service monsterService("monsterService", {{"monsterIntensify", monsterIntensify},
                                                {"monsterSendGift", monsterSendGift},
                                                {"monsterNameUpdate", monsterNameUpdate},
                                                {"monsterSell", monsterSell},
                                                {"monsterTranster2Room", monsterTranster2Room},
                                                {"monsterExchange", monsterExchange},
                                                {"monsterLock", monsterLock},
                                                {"monsterPlaceBattleTeam", monsterPlaceBattleTeam},
                                                {"monsterWithdrawBattleTeam", monsterWithdrawBattleTeam},
                                                {"monsterQualification", monsterQualification},
                                                {"monsterSetSkin", monsterSetSkin}});
}  // namespace
