/*
 * Sends the requests that add, start, cancel and finish expeditions, and applies their replies to
 * Master->exploreTeams, the list that the team lookups read. Each request binds a private handler
 * together with the caller's `done`. The handler changes the local data first and calls `done`
 * last, so the caller finds the new state. The area queries work on the explore_info table instead
 * and build their result anew on each call.
 */
#include "game/centers/adventure/explore_center.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_explore.h"
#include "game/rules/adventures.h"
#include "game/rules/places.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

namespace {
// Returns the open areas where `member` of the row has the value `text`, sorted by id as text.
ExploreCenter::Areas openAreas(std::string ExploreRow::*member, const std::string& text) {
  ExploreCenter::Areas areas;
  for (auto& [id, row] : Table::explore_info)
    if (auto area = make<ExploreAreaVo>(id); row.*member == text && area->unlock()) areas.push_back(area);
  std::ranges::sort(areas, {}, &ExploreAreaVo::area);
  return areas;
}
}  // namespace

Ref<ExploreCenter> ExploreCenter::getIns() { return getInstanceOrCreate<ExploreCenter>(); }

Ref<ExploreTeamVo> ExploreCenter::makeTeamByData(const Value& row) {
  auto team = ofRow<ExploreTeamVo>(row);
  // A record without a reward loses its end time, monsters and randoms here, before any caller
  // sees the team.
  if (!team->reward) team->endTime = 0, team->monsters.clear(), team->randoms.clear();
  return team;
}

Ref<ExploreTeamVo> ExploreCenter::getTeamById(int teamId) const {
  return firstWith(Master->exploreTeams, teamId, &ExploreTeamVo::id);
}

bool ExploreCenter::hasFinishExplore() const {
  // The idle() test is needed because makeTeamByData() sets endTime to 0 for a team without a
  // reward, and 0 would count as long past. A team whose endTime equals the current time isn't
  // finished yet.
  auto past = [](auto& team) { return !team->idle() && team->endTime < ClockDriver::timestamp(); };
  return std::ranges::any_of(Master->exploreTeams, past);
}

ExploreCenter::Areas ExploreCenter::getAreaByTeam(const std::string& team) const {
  auto areas = openAreas(&ExploreRow::team, team);
  // openAreas() sorts as text, which puts "10" before "9". Comparing the ids as numbers puts 9
  // first.
  std::ranges::stable_sort(areas, {}, [](auto& one) { return Value(one->area).num(); });
  return areas;
}
ExploreCenter::Areas ExploreCenter::getExploreAreas() const { return openAreas(&ExploreRow::mine, ""); }
ExploreCenter::Areas ExploreCenter::getMineAreas(const std::string& mine) const {
  return openAreas(&ExploreRow::mine, mine);
}

Ref<ExploreAreaVo> ExploreCenter::checkStage(const std::string& stage) const {
  // Unlike the area lists, this doesn't test unlock(), so the area may still be closed. If several
  // rows name the stage, the first in table order wins.
  for (auto& [id, row] : Table::explore_info)
    if (row.passStage == stage) return make<ExploreAreaVo>(id);
  return nullptr;
}

void ExploreCenter::addTeam(const Callback<>& done, const Refused& refused) {
  NetExplore::getIns()->addTeam(on<&ExploreCenter::teamAdded>(this, done), refused);
}

void ExploreCenter::teamAdded(const Callback<>& done, const Value& row) {
  BagCenter::getIns()->book(nextExpedition());
  Master->exploreTeams.push_back(makeTeamByData(row));
  done();
}

void ExploreCenter::startExplore(int teamId, const std::vector<int64_t>& monsterIds, const std::string& area,
                                 const Callback<>& done, const Refused& refused) {
  NetExplore::getIns()->startExplore(teamId, monsterIds, area, on<&ExploreCenter::started>(this, done), refused);
}

void ExploreCenter::started(const Callback<>& done, const Value& row, double startTime) {
  // Sets the clock to the start time from the reply, because hasFinishExplore() compares end times
  // with this clock. A start time of 0 or less leaves the clock alone.
  if (startTime > 0) ClockDriver::getIns()->timestamp(Value(startTime).big());
  if (auto team = getTeamById(row["id"].whole())) {
    // The row must be read before booking: the cost is worked out from the area and monsters that
    // the team has afterwards.
    team->read(row);
    BagCenter::getIns()->book(StartExpedition{*make<ExploreAreaVo>(team->area), Master->monstersOf(team->monsters)},
                              false);
  }
  done();
}

void ExploreCenter::cancelExplore(int teamId, const Callback<>& done, const Refused& refused) {
  NetExplore::getIns()->cancelExplore(teamId, on<&ExploreCenter::cancelled>(this, teamId, done), refused);
}

void ExploreCenter::cancelled(int teamId, const Callback<>& done) {
  comeHome(teamId);
  done();
}

void ExploreCenter::finishExplore(int teamId, const Finished& done, const Refused& refused) {
  NetExplore::getIns()->finishExplore(teamId, on<&ExploreCenter::finished>(this, teamId, done), refused);
}

void ExploreCenter::finished(int teamId, const Finished& done, const Value& reward, const Value& monExp,
                             const Value& unlockStages) {
  auto result = RewardCenter::getIns()->getRewardByData(reward);
  comeHome(teamId);
  for (auto& entry : monExp.list()) {
    auto mon = MonsterCenter::getIns()->getMonById(entry["monId"].big());
    if (!mon) continue;
    // Without a level in the reply, the monster keeps its present one and levelUp becomes false.
    int level = entry["level"].whole(mon->level);
    mon->exp += entry["exp"].whole();
    // Resets inExploreTeam for every monster in the reply. comeHome() only resets it for the monsters in the team's
    // record, and that record may be incomplete after a login.
    mon->inExploreTeam = false;
    // exchange() stores the new level and returns the old one: going from 4 to 5 gives true,
    // staying at 4 gives false. The flag is written into the reply's entry, so that `done`
    // receives it within monExp.
    entry.set("levelUp", std::exchange(mon->level, level) != level);
    announce(QELEvent::MONSTER_NUM_CHANGE, mon);
  }
  StageCenter::getIns()->unlockLocalStages(unlockStages, true);
  done(result, monExp);
}

void ExploreCenter::comeHome(int teamId) {
  if (auto team = getTeamById(teamId)) team->comeHome();
}
