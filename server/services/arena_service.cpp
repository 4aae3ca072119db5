// The arena. Scores are reset each week. The opponents are bots, which the game chooses.
#include "game/model/pve_info_vo.h"
#include "game/model/team_vo.h"
#include "game/net/reply_code.h"
#include "game/rules/adventures.h"
#include "game/tables/adventure_rows.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
// Returns the keeper's record in an arena. Resets the score in a new week, and the attempts on a new day.
ServerData& arenaRecord(Keeper& keeper, const std::string& area) {
  // The check comes before the record is fetched, so a key that isn't in the table never gets a
  // record.
  require(!Table::pve_info.pveArea[area].none(), Request::MALFORMED);
  auto& record = keeper.serverData("arena", area);
  // The old score moves to `preWeekScore` only if the record is from the week just before. In week
  // 12, a record of week 11 with score 340 keeps 340, but a record of week 9 gets 0. The new
  // values are put together before set() runs, so `score` is still the old one when it is read
  // here.
  if (int week = record["week"].whole(); week != ServerClock::week())
    record.set({{"week", ServerClock::week()},
                {"preWeekScore", week == ServerClock::week() - 1 ? record["score"].whole() : 0},
                {"weekRewardGet", 0},
                {"score", 0},
                {"victoryNum", 0},
                {"defeatedNum", 0}});
  if (record["day"].whole() != ServerClock::today()) record.set({{"day", ServerClock::today()}, {"num", 0}});
  return record;
}

Value allAreas(Keeper& keeper) {  // returns the keeper's records, by the arenas' keys
  auto areas = Value::object({});
  // Going through arenaRecord() brings each arena up to the current week and day, so even a plain
  // query can change stored records.
  for (auto& [area, rules] : Table::pve_info.pveArea.map()->rows()) areas.set(area, arenaRecord(keeper, area).data());
  return areas;
}

Value queryPVEInfo(Keeper& keeper, const Request&) { return Value::object({{"pveInfo", allAreas(keeper)}}); }

Value startPVE(Keeper& keeper, const Request& request) {
  auto area = request.text("pveAreaName");
  auto& record = arenaRecord(keeper, area);
  require(keeper->history->openPve() && !arenaClosed(), "挑战赛暂未开放，请稍后再来吧。", ReplyCode::ARENA_CLOSED);
  // The attempts left are worked out from the records of all arenas, after allAreas() has reset
  // outdated counts.
  require(PveInfoVo::of(allAreas(keeper))->pveLeftNum() > 0, "今天的挑战次数已经用完了。");
  refuseFor(whyTeamCannotFight(keeper->monstersOf(teamNamed(keeper, area).monsters)));
  // finishPVE() ends the fight under the same key, "arena " plus the area, so both places must
  // build it alike.
  beginFight(keeper, "arena " + area, listOf(Table::pve_bot, [](auto& bot) { return bot.second.teamData; }));
  // The attempt is counted at the start, after all checks. A fight that is never finished still
  // uses it up.
  record.add("num");
  auto self = Value::object({{"roleName", keeper->name}, {"level", keeper->level}, {"avatar", keeper->avatar}});
  return Value::object({{"myself", Value::object({{"masterInfo", self}, {"pveBattleData", record.data()}})}});
}

Value finishPVE(Keeper& keeper, const Request& request) {
  auto area = request.text("pveAreaName");
  auto &report = request.body["battleDataReq"], &rules = houseRule("arena");
  bool won = endFight(keeper, "arena " + area, report);
  // The record is fetched anew, so a fight that began last week and ends in this one counts
  // towards the new week's score, which starts at 0.
  auto& record = arenaRecord(keeper, area);
  record.add(won ? "victoryNum" : "defeatedNum");
  // `won` and `lost` hold score changes, whereas `win` and `loss` below hold rewards. The score
  // can't fall below 0: with a score of 5 and a change of -8, it becomes 0.
  record.set("score", std::max(0, record["score"].whole() + rules[won ? "won" : "lost"].whole()));
  keeper.postScore("rank_" + area, ServerClock::week(), record["score"].big());
  countForWeek(keeper, "pve");
  return Value::object({{"reward", grant(keeper, rules[won ? "win" : "loss"])},
                        {"param", Value::object({{"finalScore", record["score"]}})}});
}

// Gives the weekly reward, which a keeper gets only for the best of the arenas.
Value getPVEWeekReward(Keeper& keeper, const Request& request) {
  auto arena = PveInfoVo::of(allAreas(keeper));
  auto best = arena->getTopArea();
  // `best` is read only after canGetReward() has agreed, because `&&` stops at the first false
  // condition.
  require(arena->canGetReward() && best->pveAreaType == request.text("pveAreaName"), "现在还没有奖励可以领取。");
  arenaRecord(keeper, best->pveAreaType).set("weekRewardGet", 1);
  // The rank comes from last week's final score, not from the score that is still growing. The
  // claim is marked on the best arena's record alone, and the weekly reset clears it.
  auto rank = PveRankVo::ofScore(best->preWeekScore);
  return Value::object({{"reward", grant(keeper, best->intoTable()["weekReward"][rank->img()])}});
}

const Service pveService("pveService", {{"queryPVEInfo", queryPVEInfo},
                                        {"startPVE", startPVE},
                                        {"finishPVE", finishPVE},
                                        {"getPVEWeekReward", getPVEWeekReward}});
}  // namespace
