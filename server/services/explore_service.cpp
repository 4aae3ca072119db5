// Expeditions. The reward is already chosen at the start, so that the expedition's log can mention it.
#include "game/model/explore_area_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/rules/adventures.h"
#include "game/rules/growth.h"
#include "game/rules/places.h"
#include "game/tables/adventure_rows.h"
#include "runtime/core/random_source.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
// `away` is the state that the caller needs: true accepts only a team that is out, false only an
// idle one. The returned reference is the keeper's own team, so callers change it directly.
ExploreTeamVo& expeditionOf(Keeper& keeper, const Request& request, bool away) {
  auto& team = keeper.expedition(request.id("exploreTeamId"));
  require(team.idle() != away, away ? "这支探险队没有外出。" : "这支探险队已经出发了。");
  return team;
}

Value addExploreTeam(Keeper& keeper, const Request&) {
  keeper.perform(nextExpedition());
  return Value::object({{"exploreTeam", rowOf(addExpeditionTeam(keeper))}});
}

Value startExplore(Keeper& keeper, const Request& request) {
  auto& team = expeditionOf(keeper, request, false);
  auto area = make<ExploreAreaVo>(request.row("area", Table::explore_info).id);
  auto ids = request.ids("monsters");
  // Must go through before the team is touched, since the lines below already mark it as away.
  keeper.perform(StartExpedition{*area, keeper->monstersOf(ids)});
  team.status = ExploreTeamVo::AWAY;
  team.area = area->area;
  team.endTime = ServerClock::seconds() + area->costTime();
  team.monsters = ids;
  // Drawn once and kept with the team, so the numbers stay the same however often the team is
  // read.
  team.randoms = {uniform(), uniform(), uniform()};
  // finishExplore() pays out this stored result and doesn't roll again.
  team.reward = ofRow<RewardResultVo>(roll(area->table().reward));
  return Value::object({{"exploreTeam", rowOf(team)}, {"startTime", ServerClock::ms()}});
}

Value cancelExplore(Keeper& keeper, const Request& request) {
  // There is no check of the end time and nothing is paid out. As the team is idle afterwards, it
  // can't be finished any more.
  expeditionOf(keeper, request, true).comeHome();
  return {};
}

Value finishExplore(Keeper& keeper, const Request& request) {
  auto& team = expeditionOf(keeper, request, true);
  require(ServerClock::due(team.endTime), "探险队还没有回来。");
  auto area = make<ExploreAreaVo>(team.area);
  // The monsters and the reward are still read from the team below, so comeHome() must leave both
  // in place.
  team.comeHome();
  // The leader is the first monster. Its level is copied before anyone gains experience; otherwise
  // its own rise would change the result for the others. With a leader at level 20, a monster at
  // level 15 gets monExp(5), and the leader gets monExp(0).
  int leaderLevel = keeper.monster(team.monsters.at(0)).level;
  auto learnt = listOf(team.monsters, [&](int64_t id) {
    auto& mon = keeper.monster(id);
    int gained = gainExp(mon, area->monExp(leaderLevel - mon.level));
    return Value::object({{"monId", id}, {"exp", gained}, {"level", mon.level}});
  });
  countForWeek(keeper, "explore");
  auto found = area->table().unlockStages.list();
  // Runs at each return from the area, so openStage() also meets stages that are already open.
  for (auto& stage : found) openStage(stage.text());
  return Value::object(
      {{"rewardResult", give(keeper, rowOf(*team.reward))}, {"monExp", learnt}, {"unlockStage", found}});
}

const Service exploreService("exploreService", {{"addTeam", addExploreTeam},
                                                {"start", startExplore},
                                                {"cancelExplore", cancelExplore},
                                                {"finish", finishExplore}});
}  // namespace
