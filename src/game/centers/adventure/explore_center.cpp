#include "game/centers/adventure/explore_center.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/announce.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/monster_vo.h"
#include "game/net/net_explore.h"
#include "game/tables/table.h"
#include "ui/texts/paster.h"

namespace {
constexpr int IDLE = 0;  // ExploreTeamVo::status

Value::List pieces(const Value& text) {
  auto all = Paster::split(text.text());
  std::erase_if(all, [](auto& piece) { return piece.text().empty(); });
  return all;
}

void fillTeam(ExploreTeamVo& team, const Value& row) {
  team.area = row["area"].text();
  team.id = row["id"].whole();
  team.status = row["status"].whole();
  auto reward = row["rewardResult"].text();
  if (reward.empty()) return;
  team.endTime = row["endTime"].big() / 1000;
  team.monsters.clear();
  for (auto& id : pieces(row["monsters"])) team.monsters.push_back(id.big());
  team.randoms.clear();
  for (auto& seed : pieces(row["random"])) team.randoms.push_back(seed.num());
  team.reward = RewardCenter::getRewardResultVoByData(Value::parse(reward, "rewardResult"));
}

void markAway(const ExploreTeamVo& team, bool away) {
  for (auto id : team.monsters)
    if (auto mon = MonsterCenter::getIns()->getMonById(id)) mon->inExploreTeam = away;
}

// The open areas with that text under the key, by id as a text.
ExploreCenter::Areas openAreas(const char* key, const std::string& text) {
  ExploreCenter::Areas areas;
  for (auto& [id, row] : Table::explore_info)
    if (auto area = make<ExploreAreaVo>(id); row[key].text() == text && area->unlock()) areas.push_back(area);
  std::ranges::sort(areas, {}, &ExploreAreaVo::area);
  return areas;
}
}  // namespace

Ref<ExploreCenter> ExploreCenter::getIns() { return getInstanceOrCreate<ExploreCenter>(); }

Ref<ExploreTeamVo> ExploreCenter::makeTeamByData(const Value& row) {
  auto team = make<ExploreTeamVo>();
  fillTeam(*team, row);
  return team;
}

Ref<ExploreTeamVo> ExploreCenter::getTeamById(int teamId) const {
  auto at = std::ranges::find(Master->exploreTeams, teamId, &ExploreTeamVo::id);
  return at == Master->exploreTeams.end() ? nullptr : *at;
}

bool ExploreCenter::hasFinishExplore() const {
  return std::ranges::any_of(Master->exploreTeams, [](auto& team) { return team->finished(); });
}

const Value& ExploreCenter::nextTable() const {
  return Table::game_setting["exploreTeamLevel"][Master->exploreTeams.size()];
}

ExploreCenter::Areas ExploreCenter::getAreaByTeam(const std::string& team) const {
  auto areas = openAreas("team", team);
  std::ranges::stable_sort(areas, {}, [](auto& one) { return Value(one->area).num(); });
  return areas;
}
ExploreCenter::Areas ExploreCenter::getExploreAreas() const { return openAreas("mine", ""); }
ExploreCenter::Areas ExploreCenter::getMineAreas(const std::string& mine) const { return openAreas("mine", mine); }

Ref<ExploreAreaVo> ExploreCenter::checkStage(const std::string& stage) const {
  for (auto& [id, row] : Table::explore_info)
    if (row["passStage"].text() == stage) return make<ExploreAreaVo>(id);
  return nullptr;
}

void ExploreCenter::addTeam(const Callback<>& done, const Refused& refused) {
  NetExplore::getIns()->addTeam(on<&ExploreCenter::teamAdded>(this, nextTable(), done), refused);
}

void ExploreCenter::teamAdded(const Value& price, const Callback<>& done, const Value& row) {
  Master->exploreTeams.push_back(makeTeamByData(row));
  if (int money = price["money"].whole(); money > 0)
    MasterCenter::getIns()->addMoney(-money, true);
  else
    MasterCenter::getIns()->addKe(-price["ke"].whole(), true);
  done();
}

void ExploreCenter::startExplore(int teamId, const std::vector<int64_t>& monsterIds, const std::string& area,
                                 const Callback<>& done, const Refused& refused) {
  NetExplore::getIns()->startExplore(teamId, monsterIds, area, on<&ExploreCenter::started>(this, done), refused);
}

void ExploreCenter::started(const Callback<>& done, const Value& row, double startTime) {
  if (startTime > 0) ClockDriver::getIns()->timestamp(Value(startTime).big());
  if (auto team = getTeamById(row["id"].whole())) {
    fillTeam(*team, row);
    MasterCenter::getIns()->addTi(-make<ExploreAreaVo>(team->area)->costTi());
    markAway(*team, true);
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
    int level = entry["level"].whole(mon->level);
    mon->exp += entry["exp"].whole();
    (*entry.sharedMap())["levelUp"] = std::exchange(mon->level, level) != level;
    announce(QELEvent::MONSTER_NUM_CHANGE, Value::object({{"mon", mon}}));
  }
  StageCenter::getIns()->unlockLocalStages(unlockStages, true);
  done(result, monExp);
}

void ExploreCenter::comeHome(int teamId) {
  auto team = getTeamById(teamId);
  if (!team) return;
  team->status = IDLE;
  markAway(*team, false);
}
