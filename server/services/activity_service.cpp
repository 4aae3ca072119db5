// Rewards that a keeper can claim: achievements, daily gifts and the weekly reward.
#include "game/model/achi_vo.h"
#include "game/rules/daily.h"
#include "game/tables/quest_rows.h"
#include "runtime/core/lists.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/rules/week_activity.h"
#include "server/service.h"

namespace {
constexpr auto CLAIMED = "已经领取过了。", NOT_EARNED = "现在还没有奖励可以领取。";

bool isMet(const AchiVo& achi) {
  auto kind = achi.achiType();
  // speciesKnown() leaves hidden species out, so they don't help to reach this goal.
  if (kind == AchiType::LIB) return speciesKnown() >= achi.achiPara()["num"].whole();
  // Only the device counts how often the player has pulled the menu's pendant, so the server can't check that goal.
  return kind == AchiType::PULL_MENU || achi.canFinish();
}

Value hisAchiComplete(Keeper& keeper, const Request& request) {
  // The returned row isn't needed. The call refuses an achievement that the table doesn't have,
  // before an object is made for it.
  request.row("achiTypeId", Table::achi_info);
  auto achi = make<AchiVo>(request.body["achiTypeId"].whole());
  auto& claimed = keeper->history->passAchi;
  require(!holds(claimed, achi->id), CLAIMED);
  require(isMet(*achi), NOT_EARNED);
  claimed.push_back(achi->id);
  return Value::object({{"reward", grant(keeper, achi->reward())}});
}

Value dailyGiftUpdate(Keeper& keeper, const Request&) {
  countMissedDays();
  auto& gift = *keeper->activityHistory;
  return Value::object({{"dailyGift", Value::object({{"dailyGiftCount", gift.dailyGiftCount},
                                                     {"dailyGiftLevel", gift.dailyGiftLevel}})}});
}

Value dailyGiftSign(Keeper& keeper, const Request& request) {
  // Comes first, so that missed days are taken into account before the level chooses the reward.
  countMissedDays();
  keeper.perform(dailyGift());
  auto& gift = *keeper->activityHistory;
  auto& levels = Table::activity_info.dailyGift;
  auto reward = grant(keeper, levels[gift.dailyGiftLevel]);
  // The reward above was chosen by the old level. The level rises only while there is a next row:
  // if row 7 is the last one, level 6 becomes 7 and then stays 7.
  gift.dailyGiftLevel += !levels[gift.dailyGiftLevel + 1].none();
  ++gift.dailyGiftCount;
  ++gift.dailyGiftSignCount;
  // Called after the changes, so that the reply has the new count and level.
  auto reply = dailyGiftUpdate(keeper, request);
  reply.set("reward", reward);
  return reply;
}

Value getVipReward(Keeper& keeper, const Request&) {
  // DailyClaim is given only the time of the last claim, so the membership has to be checked here.
  require(keeper->vipDays() > 0, "只有特别驯养师才能使用。");
  keeper.perform(DailyClaim{keeper->activityHistory->vipCheckTime});
  return Value::object({{"reward", grant(keeper, Table::game_setting.vipReward)}});
}

Value dailyCheck(Keeper& keeper, const Request&) {
  auto& activity = *keeper->activityHistory;
  // The count is the index of the next reward: a count of 2 takes row 2 and becomes 3. After the
  // last row, nothing is left to claim.
  auto& reward = Table::activity_info.dailyCheck[activity.dailyCheckCount++];
  require(!reward.none(), CLAIMED);
  keeper.perform(DailyClaim{activity.dailyCheckTime});
  return Value::object({{"reward", grant(keeper, reward)}});
}

Value queryWeekActivityInfo(Keeper& keeper, const Request&) {
  auto counts = Value::object({});
  auto& week = keeper.thisWeek("week");
  // The goals in the table decide what is sent, so other counters of the week stay out of the
  // reply.
  for (auto& [goal, need] : Table::activity_info.weekActivity[currentWeekActivity()]["tasks"].map()->rows())
    counts.set(goal, week[goal].whole());
  if (week["getReward"].flag()) counts.set("getReward", true);
  return Value::object({{"data", counts}, {"weekActivityTask", currentWeekActivity()}});
}

Value getWeekActivityReward(Keeper& keeper, const Request&) {
  auto& goals = Table::activity_info.weekActivity[currentWeekActivity()];
  auto& week = keeper.thisWeek("week");
  require(!week["getReward"].flag(), CLAIMED);
  // A single goal below its number refuses the claim: if 5 and 3 are needed, counts of 9 and 2
  // earn nothing.
  for (auto& [goal, need] : goals["tasks"].map()->rows()) require(week[goal].whole() >= need.whole(), NOT_EARNED);
  // Kept beside the counts of the goals, where queryWeekActivityInfo() reads it, too.
  week.set("getReward", true);
  return Value::object({{"reward", grant(keeper, goals["reward"])}});
}

// The two names form the path, here "historyService/hisAchiComplete", so changing either one
// changes the path that requests must use.
const Service historyService("historyService", {{"hisAchiComplete", hisAchiComplete}});
const Service dailyGiftService("dailyGiftService",
                               {{"dailyGiftSign", dailyGiftSign}, {"dailyGiftUpdate", dailyGiftUpdate}});
const Service vipService("vipService", {{"getReward", getVipReward}});
const Service dailyCheckService("dailyCheckService", {{"dailyCheck", dailyCheck}});
const Service weekActivityService("weekActivityService", {{"queryWeekActivityInfo", queryWeekActivityInfo},
                                                          {"getWeekActivityReward", getWeekActivityReward}});
}  // namespace
