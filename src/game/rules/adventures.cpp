/*
 * Decides whether the keeper may enter a stage, fight or send out an expedition, and what that
 * costs. The refusal() methods return the text to show, or null if the action is allowed. An
 * expedition marks its monsters with inExploreTeam, and that flag then bars them from battle teams
 * and further expeditions.
 */
#include "game/rules/adventures.h"

#include <algorithm>

#include "game/model/explore_area_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_calendar.h"
#include "game/model/stage_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"

const char* EnterStage::refusal() const {
  bool open = !stage->closed() && stage->getUnlock(level) && stage->table().level.has(level);
  return open ? nullptr : "这个地点还没有开启。";
}
Cost EnterStage::price() const {
  auto tools = stage->costVo();
  Cost cost = tools ? *tools : Cost();
  // Adds to a copy, so the stage's own cost stays unchanged.
  cost.ti += stage->getCost(level);
  return cost;
}

void resetWeeklyStages() {
  for (auto& stage : Table::loopStage_info["weekLoopStages"].list())
    Master->history->passStage[stage.text()] = Master->history->unlockStage[stage.text()] = {};
}

const char* whyTeamCannotFight(const std::vector<Ref<MonsterVo>>& team) {
  if (std::ranges::any_of(team, &MonsterVo::inExploreTeam)) return "战阵中的魔物正在外出探索。";
  return team.empty() ? "战阵中没有可用的魔物。" : nullptr;
}

bool arenaClosed() {
  auto number = [](std::string time) {  // converts "06:30" to 630
    std::erase(time, ':');
    return Value(time).whole();
  };
  auto date = QelCalendar::getShowDate();
  int now = date.hour * 100 + date.minute;
  // Both ends count as closed: with a break from "05:00" to "06:30", 630 is still closed and 631
  // is open.
  return now >= number(Table::pve_info.pveCloseTime) && now <= number(Table::pve_info.pveOpenTime);
}

const char* StartExpedition::refusal() const {
  // Must come first, because the loop below reads exactly TEAM_SIZE entries.
  if (team.size() != TEAM_SIZE) return "探险小队需要三只魔物。";
  if (!area.unlock()) return "这个地点还没有开启。";
  if (area.exploreing()) return "当前地区正在探索中...";
  for (size_t at = 0; at < TEAM_SIZE; ++at) {
    auto& mon = *team[at];
    if (mon.process != MonsterProcess::IN_ROOM) return "这只魔物还在窝里。";
    if (mon.inExploreTeam) return "当前魔物正在外出探索中";
    if (mon.level < area.level()[at].whole()) return "魔物的等级不足。";
    // The leader passes against itself; beside a leader of level 20, level 20 is accepted and 21
    // refused.
    if (mon.level > team[0]->level) return "队员等级不可高于队长等级";
  }
  return nullptr;
}
Cost StartExpedition::price() const { return {.ti = area.costTi()}; }
void StartExpedition::apply() const {
  for (auto& mon : team) mon->inExploreTeam = true;
}
