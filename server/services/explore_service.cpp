// Expeditions. What one brings home is drawn when it sets out, so that its log can tell of it.
#include "game/model/explore_area_vo.h"
#include "runtime/core/random.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/service.h"
#include "ui/texts/paster.h"

namespace {
constexpr size_t TRAVELLERS = 3;

std::string withCommas(const Value& list) {
  auto text = list.json();
  return text.substr(1, text.size() - 2);
}

Sheet& expeditionOf(Keeper& keeper, const Request& request, bool away) {
  auto& team = keeper.sheet("expedition", request.id("exploreTeamId"));
  require(team["status"].flag() == away, away ? "这支探索队没有外出。" : "这支探索队已经出发了。");
  return team;
}

std::vector<MonsterVo*> comeHome(Keeper& keeper, Sheet& team) {  // the leader first
  team.set("status", 0);
  std::vector<MonsterVo*> travellers;
  for (auto& id : Paster::split(team["monsters"].text())) travellers.push_back(&keeper.monster(id.big()));
  for (auto mon : travellers) mon->inExploreTeam = false;
  return travellers;
}

Value addExploreTeam(Keeper& keeper, const Request&) {
  auto& price = Table::game_setting["exploreTeamLevel"][keeper.sheets("expedition").size()];
  require(!price.none(), "已经达到上限了。");
  require(keeper->level >= price["level"].whole(), "等级不足！");
  keeper.pay({.money = price["money"].whole(), .ke = price["money"].whole() > 0 ? 0 : price["ke"].whole()});
  return Value::object({{"exploreTeam", addExpeditionTeam(keeper).data()}});
}

Value startExplore(Keeper& keeper, const Request& request) {
  auto& team = expeditionOf(keeper, request, false);
  auto area = make<ExploreAreaVo>(request.row("area", Table::explore_info)["id"].text());
  auto ids = request.ids("monsters");
  require(ids.size() == TRAVELLERS, Request::MALFORMED);
  require(area->unlock(), "这个地点还没有开启。");
  requireStamina(keeper, area->costTi());
  tire(keeper, area->costTi());
  Value::List seeds;
  for (size_t at = 0; at < TRAVELLERS; ++at) {
    auto& mon = keeper.monster(ids[at]);
    require(mon.process == MonsterProcess::IN_ROOM, "这只魔物还在培育槽里。");
    require(!mon.inExploreTeam, "当前魔物正在外出探索中");
    require(mon.level >= area->level()[at].whole(), "魔物的等级不足。");
    mon.inExploreTeam = true;
    seeds.push_back(uniform());
  }
  team.set({{"status", 1},
            {"area", area->area},
            {"endTime", (ServerClock::seconds() + area->costTime()) * 1000},
            {"monsters", withCommas(listOf(ids))},
            {"random", withCommas(seeds)},
            {"rewardResult", roll(area->table()["reward"]).json()}});
  return Value::object({{"exploreTeam", team.data()}, {"startTime", ServerClock::ms()}});
}

Value cancelExplore(Keeper& keeper, const Request& request) {
  comeHome(keeper, expeditionOf(keeper, request, true));
  return {};
}

Value finishExplore(Keeper& keeper, const Request& request) {
  auto& team = expeditionOf(keeper, request, true);
  require(ServerClock::due(team["endTime"].big() / 1000), "探索队还没有回来。");
  auto area = make<ExploreAreaVo>(team["area"].text());
  auto travellers = comeHome(keeper, team);
  int leaderLevel = travellers.front()->level;
  auto learnt = listOf(travellers, [&](MonsterVo* mon) {
    int gained = gainExp(*mon, area->monExp(leaderLevel - mon->level));
    return Value::object({{"monId", mon->id}, {"exp", gained}, {"level", mon->level}});
  });
  countForWeek(keeper, "explore");
  return Value::object({{"rewardResult", give(keeper, Value::parse(team["rewardResult"].text()))},
                        {"monExp", learnt},
                        {"unlockStage", Value::List()}});
}

const Service exploreService("exploreService", {{"addTeam", addExploreTeam},
                                                {"start", startExplore},
                                                {"cancelExplore", cancelExplore},
                                                {"finish", finishExplore}});
}  // namespace
