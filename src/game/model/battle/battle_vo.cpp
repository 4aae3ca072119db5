/*
 * Builds a battle from a deep copy of its record: first the plain members, then the scripts and
 * the field, and finally the sides with their units. The scale factors are read first because
 * scripts and units are multiplied by them. Sides are held both in `teams`, for their order, and
 * in `teamDic`, for lookup by number, so they have to be added through addTeam(). Moving units
 * between sides and scaling for the arena are separate steps that work on the finished sides.
 */
#include "game/model/battle/battle_vo.h"

#include "framework/data/object_util.h"
#include "framework/maths/random.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/model/master.h"
#include "game/model/numbers.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/core/mapper.h"

FIELDS_OF(BattleVo, IFields, groundType, bgm, time, hideTeamMon, battleMode, scaleAbility, scaleHp, controller,
          triggers, winType, loseType)

void BattleVo::buildByObject(const Value& given) {
  auto record = ObjectUtil::deepClone(given);
  Mapper::fillVariables(*this, record);
  // A time of -1 in the record asks for the normal battle time.
  if (time == -1) time = GameMath::normalBattleTime();
  for (auto& one : controller) {
    if (one["type"].text() != "monMaker") continue;
    scalePara(one, {"deadBoom", "atk", "def", "dex", "level"}, scaleAbility);
    scalePara(one, {"hp", "hpMax"}, scaleHp);
  }
  readField(record["battleField"]);

  for (auto& side : record["teams"].list()) {
    auto team = make<BattleTeamVo>();
    team->buildByObject(side, scaleAbility, scaleHp);
    for (auto& unit : team->mons) {
      // An id of 0 means that the record gave none.
      if (unit->mid == 0) unit->mid = getTempMID();
      // A unit with both marks counts only as protected.
      if (unit->protectTarget)
        ++protectMaxNum;
      else if (unit->destroyTarget)
        ++destroyMaxNum;
    }
    addTeam(team);
  }
  protectNum = protectMaxNum;
  destroyNum = destroyMaxNum;
}

// The counter only rises, so one battle doesn't hand out the same id twice. If the keeper owns
// monster 101, the first id is 102.
int64_t BattleVo::getTempMID() {
  // Skips the ids of the keeper's monsters: on very old game servers, monsters have ids as low as these.
  do ++lastTempMid_;
  while (Master && Master->monster(lastTempMid_));
  return lastTempMid_;
}

void BattleVo::readField(const Value& field) {
  auto& lists = battleFieldVo;
  lists = {field["mapPoints"].list(), field["mapAreas"].list(), field["mapObjects"].list()};
  // In this mode the stock field's points replace those of the record, its areas go in front of
  // the record's areas, and the objects remain the record's own.
  if (field["fieldMode"].flag()) {
    // Cloned because the stock field belongs to the tables and its records become part of this
    // battle.
    auto stock = ObjectUtil::deepClone(Table::setting.defaultField[field["fieldName"].text("default")]);
    auto& areas = stock["mapAreas"].list();
    lists.mapPoints = stock["mapPoints"].list();
    lists.mapAreas.insert(lists.mapAreas.begin(), areas.begin(), areas.end());
  }
  mapPoints = ObjectUtil::tableToObject(lists.mapPoints);
  mapAreas = ObjectUtil::tableToObject(lists.mapAreas);
  mapObjects = ObjectUtil::tableToObject(lists.mapObjects);
}

void BattleVo::addTeam(const Ref<BattleTeamVo>& team) {
  teams.push_back(team);
  // If a number is added twice, lookups find the later side, while `teams` keeps both.
  teamDic[team->team] = team;
}

Ref<BattleTeamVo> BattleVo::getTeam(int team) const { return under(teamDic, team); }

void BattleVo::fixMonTeamBeforeBuild() {
  // Both loops run over copies, because the body removes units from `mons` and may append to
  // `teams`. New sides needn't be visited: they only receive units that have their number.
  for (auto& side : std::vector(teams)) {
    for (auto& unit : std::vector(side->mons)) {
      if (unit->team == side->team) continue;
      std::erase(side->mons, unit);
      if (!getTeam(unit->team)) {
        // A unit of side 3 listed under side 2 gets a new side with the settings of side 2. The
        // number must be changed before addTeam(), which uses it as the key.
        auto own = side->cloneEmptyTeam();
        own->team = unit->team;
        addTeam(own);
      }
      getTeam(unit->team)->mons.push_back(unit);
    }
  }
}

void BattleVo::initPve() {
  // A second call does nothing, so the factors are never applied twice. Sides added later stay
  // unscaled.
  if (std::exchange(pve_, true)) return;
  for (auto& side : teams) {
    for (auto& unit : side->mons) unit->hpMax = unit->hp = toInt(unit->hp * Table::game_setting.pveHpScale);
    // The start is a share of the maximum, not of the previous `ap`: with a maximum of 20 and a
    // factor of 0.5, the side starts with 10.
    side->ap = toInt(side->apMax * Table::game_setting.pveApStartScale);
  }
}

std::string BattleVo::getTeamWaitPointName(int team) const {
  auto name = [&](int number) { return "point_team" + std::to_string(team) + "_wait" + std::to_string(number); };
  // Counts from 1 up to the first missing number. With points 1, 2 and 4, only 1 and 2 can be
  // chosen.
  int count = 0;
  while (mapPoints[name(count + 1)].map()) ++count;
  return count > 0 ? name(Random::integer(1, count)) : "";
}

Rect BattleVo::rectOf(const Value& place) {
  return {place["x"].num(), place["y"].num(), place["w"].num(), place["h"].num()};
}

bool BattleVo::winsBy(int type) const { return holds(winType, type); }
bool BattleVo::losesBy(int type) const { return holds(loseType, type); }

std::string BattleVo::getBgm(const std::string& bgm) {
  // Any value other than "2" gives the ordinary battle music.
  return bgm == "2" ? GameSound::bgm_danger : GameSound::bgm_battle;
}

bool BattleVo::rollmapMode() const { return Table::setting.groundType[groundType]["rollMap"].flag(); }
