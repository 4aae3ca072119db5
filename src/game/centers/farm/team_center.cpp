/*
 * Reads and edits the team records in Master->teams, so the keeper's record must be loaded before
 * these methods run. Nearly every query resolves its name through getTeamByTeamName(), which may
 * add a record, and then derives stars, power, battle units or rule checks from the team's monster
 * ids. monOn() and monOff() send a request first; both replies end in placed(), the one place here
 * that changes a member.
 */
#include "game/centers/farm/team_center.h"

#include <algorithm>

#include "game/centers/farm/monster_center.h"
#include "game/model/battle/battle_team_vo.h"
#include "game/model/game_math.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/team_vo.h"
#include "game/net/net_team.h"
#include "game/rules/adventures.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

// The first number is the size of a team that a failed name lookup creates; the second caps
// fightMonsterNum().
static constexpr int ARENA_POSITIONS = 9, MOST_ON_FIELD = 4;

Ref<TeamCenter> TeamCenter::getIns() { return getInstanceOrCreate<TeamCenter>(); }

Ref<TeamVo> TeamCenter::getTeamVoByData(const Value& row) { return ofRow<TeamVo>(row); }

bool TeamCenter::checkMonsterInTeam(int64_t monId) const { return Master->inTeam(monId); }

int TeamCenter::teamPos2battleTeamPos(int teamPos) { return TeamVo::fieldPosition(teamPos); }

// This can change the keeper's data although it is const, because the list belongs to Master. Even
// a plain query such as getTeamAllStar() adds an empty team when the name is unknown.
Ref<TeamVo> TeamCenter::getTeamByTeamName(const std::string& name) const {
  auto& teams = Master->teams;
  auto& wanted = name.empty() ? Master->curBattleTeam : name;
  // The search runs from the back, so of two teams with the same name the one added last is found.
  auto at = std::find_if(teams.rbegin(), teams.rend(), [&](auto& team) { return team->teamName == wanted; });
  if (at != teams.rend()) return *at;
  auto team = make<TeamVo>();
  team->teamType = TeamType::PVE_TEAM;
  team->teamName = wanted;
  // The new entries are 0, which stands for an empty position, so positions 0 to 8 can be filled
  // without growing the list.
  team->monsters.resize(ARENA_POSITIONS);
  return teams.emplace_back(team);
}

Ref<TeamVo> TeamCenter::getTeamByTeamType(const std::string& teamType) const {
  return firstWith(Master->teams, teamType, &TeamVo::teamType);
}

// Empty positions get a record too, so the index in the result equals the team position.
std::vector<Ref<TeamPositionVo>> TeamCenter::getTeamPositionArr(const std::string& name) const {
  auto team = getTeamByTeamName(name);
  std::vector<Ref<TeamPositionVo>> positions;
  for (int i = 0; i < std::ssize(team->monsters); ++i) {
    auto& position = positions.emplace_back(make<TeamPositionVo>());
    position->position = i;
    position->team = team;
  }
  return positions;
}

std::vector<Ref<MonsterVo>> TeamCenter::getFightStackMonsters(const std::string& teamName) const {
  return Master->monstersOf(getTeamByTeamName(teamName)->monsters);
}

// Ids are joined team by team without filtering: a monster that is in two teams appears twice.
std::vector<int64_t> TeamCenter::getAllTeamMonsterId() const {
  std::vector<int64_t> ids;
  for (auto& team : Master->teams) ids.insert(ids.end(), team->monsters.begin(), team->monsters.end());
  return ids;
}

int TeamCenter::getTeamAllStar(const std::string& teamName) const {
  int stars = 0;
  for (auto& mon : getFightStackMonsters(teamName)) stars += mon->star();
  return stars;
}

int TeamCenter::getTeamZdl(const std::string& teamName) const {
  int power = 0;
  for (auto& mon : getFightStackMonsters(teamName)) power += GameMath::zl_monVo(*mon);
  return power;
}

// Each battle team row whose level the keeper has reached opens one place. With two such rows the
// result is 2; with six it is capped at 4.
int TeamCenter::fightMonsterNum() const {
  auto open = [](const Value& row) { return row["level"].whole() <= Master->level; };
  return std::min(MOST_ON_FIELD, int(std::ranges::count_if(Table::team_info.battleTeam.list(), open)));
}

Ref<BattleTeamVo> TeamCenter::getBattleTeamVo(const std::string& teamName) const {
  auto side = make<BattleTeamVo>();
  side->team = BattleTeamVo::PLAYER;
  side->name = Master->name;
  side->ap = side->apMax = Master->ap();
  side->numMax = fightMonsterNum();
  for (auto& position : getTeamPositionArr(teamName)) {
    auto unit = MonsterCenter::getIns()->getBattleMonVoByMid(position->monsterId());
    // Positions without a unit are skipped, so the index in `mons` can differ from the team
    // position. With only positions 0 and 3 filled, mons[1] is the monster from position 3, and
    // only `teamPos` still tells where it stands.
    if (!unit) continue;
    unit->team = side->team;
    unit->from = BattleMonVo::FROM_MASTER;
    unit->apRecovery = true;
    unit->teamPos = teamPos2battleTeamPos(position->position);
    side->mons.push_back(unit);
  }
  return side;
}

bool TeamCenter::checkTeamHasEmpty(const std::string& teamName) const {
  return getTeamByTeamName(teamName)->hasEmpty() > 0;
}

// Species are checked before stars, and the star limit is skipped once a wrong species is found. A
// breach therefore has one cause at a time, and the message below can be chosen by `starsOver`
// alone.
TeamCenter::Breach TeamCenter::checkTeamLegal(const std::string& teamName, bool show) const {
  Breach breach;
  auto team = getTeamByTeamName(teamName);
  for (auto& mon : MonsterCenter::getIns()->getMonByIds(team->monsters))
    if (!team->takes(mon->type)) breach.wrongType.push_back(mon);
  // A limit of 0 means that there is none. With a limit of 20, a team of 23 stars gives 3, and a
  // team of 18 gives 0 instead of -2.
  if (int cap = Table::team_info.teamStar[teamName].whole(); cap != 0 && !breach)
    breach.starsOver = std::max(0, getTeamAllStar(teamName) - cap);
  if (breach && show)
    Alert::showMsg(breach.starsOver ? lang("队伍中的魔物星级总数已超出规定。")
                                    : lang("队伍中有不符合类型规定的魔物。"));
  return breach;
}

bool TeamCenter::checkTeamVail(const std::string& teamName, bool show) {
  auto members = getFightStackMonsters(teamName);
  auto why = whyTeamCannotFight(members);
  if (!why) return true;
  // True becomes 1 and false 0. A successful check leaves the old value, so read it only directly
  // after a failure.
  checkTeamVailType = !members.empty();
  if (show) Alert::showMsg(lang(why));
  return false;
}

void TeamCenter::monOn(const std::string& teamName, int position, int64_t mid, const Callback<>& done,
                       const Refused& refused) {
  // The team is resolved once, before the request, and handed to the reply handler. The reply then
  // changes that team even if the current battle team has been switched in the meantime.
  auto team = getTeamByTeamName(teamName);
  NetTeam::getIns()->monOn(mid, team->teamName, position, on<&TeamCenter::placed>(this, team, position, mid, done),
                           refused);
}

// Removal uses the same handler as placement, with monster id 0.
void TeamCenter::monOff(const std::string& teamName, int position, const Callback<>& done, const Refused& refused) {
  auto team = getTeamByTeamName(teamName);
  NetTeam::getIns()->monOff(team->teamName, position, on<&TeamCenter::placed>(this, team, position, 0, done), refused);
}

// The position must exist, because at() throws otherwise. The new id is stored before the events
// go out, so listeners find the team already changed. Replacing monster 7 with 9 announces the
// removal of 7, then the addition of 9; clearing a position announces only the removal.
void TeamCenter::placed(const Ref<TeamVo>& team, int position, int64_t mid, const Callback<>& done) {
  auto before = std::exchange(team->monsters.at(position), mid);
  if (before > 0) announce(QELEvent::MONSTER_REMOVE_TEAM, before);
  if (mid > 0) announce(QELEvent::MONSTER_ADD_FIGHTSTACK, mid);
  done();
}
