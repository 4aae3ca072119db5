/*
 * Keeps the units of one side in three lists and moves them from waiting to the field to the dead.
 * `numOnStage` changes along with the lists, by each unit's countUnit. buildMonster() also enters
 * the waves of the records, which waveIsOver() later consults.
 */
#include "battle/field/battle_side.h"

#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"

namespace {
constexpr double ENEMY_FIRST_CAST = 2;  // seconds
}

void BattleSide::buildMonster(BattleGround& ground) {
  for (auto& record : vo->mons) {
    auto unit = ground.makeUnit(record, vo);
    mons.push_back(unit);
    if (vo->team == BattleTeamVo::ENEMY)
      for (auto skill : unit->skills()) skill->cder.quickCountDown(ENEMY_FIRST_CAST);
    // try_emplace keeps the state of a wave that is already unlocked.
    vo->waveUnlock.try_emplace(record->wave, false);
    if (record->joinPoint.empty()) record->joinPoint = vo->enemyNormalPointByTeamPos(record->teamPos, record->team);
  }
}

void BattleSide::monJoin(BattleMon* unit) {
  std::erase(mons, unit);
  stageMons.push_back(unit);
  numOnStage += unit->monVo->countUnit;
}

void BattleSide::monDead(BattleMon* unit) {
  std::erase(mons, unit);  // the unit may still be waiting when a script kills it
  // A unit killed while waiting was not counted, so nothing is subtracted for it.
  if (std::erase(stageMons, unit)) numOnStage -= unit->monVo->countUnit;
  deadMons.push_back(unit);
}

int BattleSide::getAliveNum() const {
  auto creature = [](BattleMon* unit) { return !unit->monVo->isObject; };
  return int(std::ranges::count_if(mons, creature) + std::ranges::count_if(stageMons, creature));
}

bool BattleSide::waveIsOver() const {
  auto ofThisWave = [&](BattleMon* unit) { return unit->monVo->wave == vo->wave; };
  // Wave numbers must follow each other: with records for waves 1 and 3 only, wave 1 isn't
  // reported as over, because 2 has no entry.
  return vo->waveUnlock.contains(vo->wave + 1) && std::ranges::none_of(mons, ofThisWave) &&
         std::ranges::none_of(stageMons, ofThisWave);
}
