// Units that join or leave the field, waves, and the winner.
#include "battle/field/battle_ground.h"
#include "battle/script/base_mon_controller.h"
#include "battle/script/battle_trigger.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/bullet_view.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/oncer.h"
#include "framework/maths/random.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "monsters/movement/base_move.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// Takes units through a battle: builds them from records, brings waiting ones onto the field,
// takes dead ones off, unlocks waves and finds the winner. prepareTimeMonster() picks the units
// whose time and wave have come, and joinField() enters each in its side and in `monsters`.
// monsterDead() reverses this and then starts two delayed steps: processWave(), which unlocks the
// units that prepareTimeMonster() may pick next, and checkGameOver(), which ends the battle once
// winner() names a team.
constexpr int WAVE_DELAY = 700, END_DELAY = 1000;  // ms after a death
// Margin that lets the delayed check run before the extended time is over: a winning death at
// 59500 ms moves an end at 60000 ms to 60550 ms.
constexpr int SOME_FRAMES = 50;                    // ms
constexpr double WALK_IN_SPEED = 10;
constexpr std::string_view BESIDE_UNIT = "mon_";
}  // namespace

// Creates the side if the battle has no such team yet, with an empty copy of the enemy's team if
// there is one. The record goes into both `vo` and `sides_`, because the search at the end relies
// on each team having its entry there.
BattleSide& BattleGround::side(int team) {
  if (!vo->getTeam(team)) {
    auto enemy = vo->getTeam(BattleTeamVo::ENEMY);
    auto fresh = enemy ? enemy->cloneEmptyTeam() : make<BattleTeamVo>();
    fresh->team = team;
    vo->addTeam(fresh);
    sides_.push_back({fresh});
  }
  return *std::ranges::find(sides_, vo->getTeam(team), &BattleSide::vo);
}

// The unit's team record must belong to an entry of `sides_`, since the result of the search is
// used unchecked.
BattleSide& BattleGround::sideOf(const BattleMon& mon) {
  return *std::ranges::find(sides_, mon.teamVo, &BattleSide::vo);
}

int BattleGround::waitingNum(int team) const {
  size_t num = 0;
  for (auto& one : sides_)
    if (one.vo->team == team) num += one.mons.size();
  return int(num);
}

// `units_` holds the reference that keeps the unit alive, so callers may store the plain pointer.
// The unit isn't in any side's list yet; the caller has to add it. An `oscale` of 0 or less leaves
// the unit's own value.
BattleMon* BattleGround::makeUnit(const Ref<BattleMonVo>& record, const Ref<BattleTeamVo>& ofSide, double oscale) {
  auto unit = make<BattleMon>(*this, ofSide);
  units_.push_back(unit);
  if (oscale > 0) unit->oscale = oscale;
  unit->init(record);
  return unit.get();
}

// Returns null after an alert if the type is unknown. The new unit is neither waiting nor on the
// field until the caller adds it, but its side is created if needed.
BattleMon* BattleGround::makeBattleMon(int type, int level, int team, int mode, double oscale, const std::string& name,
                                       const std::vector<int>& equips) {
  if (!Table::monster_info.has(type)) {
    Alert::yes("error", lang("查找不到的魔物类型[{0}]", type));
    return nullptr;
  }
  auto mon = make<MonsterVo>(type);
  mon->buildByArea();
  mon->level = level;
  mon->mode = mode;
  mon->nicName = name;
  mon->foreign = team != BattleTeamVo::PLAYER;
  auto record = make<BattleMonVo>();
  record->buildByMonster(mon);
  record->team = team;
  record->equips = equips;
  return makeUnit(record, side(team).vo, oscale);
}

void BattleGround::prepareTimeMonster() {
  // Whole seconds: at 1999 ms this is 1, so a unit with joinTime 2 has to wait for 2000 ms.
  int second = battleTime.passTime() / 1000;
  // Units are collected first, because addMonster() removes them from the `mons` list that the
  // loop is reading.
  Mons joining;
  for (auto& one : sides_) {
    // Counts the places as if the chosen units had already joined. With numMax 3 and 2 units on
    // the field, the first due unit raises it to 3 and the next one waits. Units without countUnit
    // ignore the limit, and forceToStage overrides time, wave and limit.
    int taken = one.numOnStage;
    for (auto mon : one.mons) {
      auto& record = *mon->monVo;
      // at() needs an entry for the wave; buildMonster() makes one for each record of its side.
      bool due = record.joinTime <= second && one.vo->waveUnlock.at(record.wave);
      if (!mon->forceToStage && !(due && (!record.countUnit || taken < one.vo->numMax))) continue;
      taken += record.countUnit;
      if (record.joinPoint.empty()) record.joinPoint = vo->getTeamWaitPointName(record.team);
      joining.push_back(mon);
    }
  }
  if (joining.empty()) return;
  for (auto mon : joining) {
    setMonToPoint(mon);
    addMonster(mon, mon->mid() <= 0);
    for (auto& one : mon->controllers)
      if (one->type == "buffMovie") one->start();
  }
  notifyHud(&BattleHud::updateWaitMonNum);
  sortContainer();
}

// An empty name stands for the record's joinPoint. A name such as "mon_12" puts the unit on the
// spot of unit 12, dead or alive, facing the opposite way; if there is no such unit, the side's
// first waiting point is used. For an unknown point a message appears and the unit stays where it
// was.
void BattleGround::setMonToPoint(BattleMon* mon, std::string pointname) {
  if (pointname.empty()) pointname = mon->monVo->joinPoint;
  if (pointname.starts_with(BESIDE_UNIT)) {
    if (auto other = findMonByMid(Value(pointname.substr(BESIDE_UNIT.size())).big(), true)) {
      mon->moveTo(other->x, other->y);
      return mon->faceTo(-other->curFaceto());
    }
    pointname = mon->team() == BattleTeamVo::PLAYER ? "point_team1_wait1" : "point_team2_wait1";
  }
  auto& point = vo->mapPoints[pointname];
  if (point.none()) {
    Alert::resumeMsg();
    return Alert::showMsg(lang("点[{0}]错误", pointname));
  }
  Point spot = Random::pointWithRect(point);
  Rect field = vo->battlefield();
  bool outside = spot.x < field.x || spot.x > field.right();
  // A spot outside the field keeps its x, so that walkIn() can bring the unit in from the edge.
  // Spots inside are limited to the board's range.
  mon->moveTo(outside ? spot.x : std::clamp(spot.x, mon->engine->boardMinX, mon->engine->boardMaxX), spot.y);
  mon->faceTo(point["face"].whole());
}

void BattleGround::addMonster(BattleMon* mon, bool autoMid) {
  if (stop) return;
  if (autoMid) mon->monVo->mid = vo->getTempMID();
  joinField(*mon, mon->canFly() && !mon->monVo->isObject);
}

void BattleGround::addSummon(BattleMon* mon) {
  if (stop) return;
  mon->monVo->mid = vo->getTempMID();
  // Must be cleared before joinField(), so that the summon takes no place in the side's limit.
  // monDead() reads the same flag, so nothing is subtracted at its death either.
  mon->monVo->countUnit = false;
  joinField(*mon, false);
}

void BattleGround::joinField(BattleMon& mon, bool flying) {
  auto& record = *mon.monVo;
  // Only units that join after the start restore action points, not those placed in the first
  // millisecond.
  if (record.apRecovery && battleTime.passTime() > 1) recoverAp(mon);
  sideOf(mon).monJoin(&mon);
  monsters.push_back(&mon);
  walkIn(mon);
  if (mon.takesOrders() && !record.isObject) notifyHud(&BattleHud::updateStageMonList);
  mon.startController();
  // `flying` matters only for "auto", which becomes "flyDown" or "none"; other actions are used as
  // they are.
  mon.leg->startWithAction(record.joinAction != "auto" ? record.joinAction : flying ? "flyDown" : "none");
  mon.enter();
  mon.setAutoSkill(autoSkill_);
  container->addChild(refTo(&mon));
  // Comes last, because the controller and the join action have just been started and must stand
  // still too if the field is paused.
  if (paused) mon.pause();
}

void BattleGround::recoverAp(BattleMon& mon) {
  // Cleared at once, so that a unit restores points a single time.
  mon.monVo->apRecovery = false;
  auto& team = *mon.teamVo;
  // Adds a share of the maximum and stops there: with apMax 100, a share of 0.2 and 90 points
  // left, the result is 100, not 110.
  team.ap = std::min(toInt(team.ap + team.apMax * Table::game_setting.addApByJoinMon), team.apMax);
  if (mon.team() != BattleTeamVo::PLAYER) return;
  notifyHud(&BattleHud::updateApInfo);
  notifyHud(&BattleHud::apRecovered);
}

// Gives a unit beyond the left or right edge a speed towards the field; units inside are left
// alone.
void BattleGround::walkIn(BattleMon& mon) const {
  Rect field = vo->battlefield();
  if (mon.x >= field.x && mon.x <= field.right()) return;
  mon.addSpd(mon.x < field.x ? WALK_IN_SPEED : -WALK_IN_SPEED, 0);
  if (auto& action = mon.monVo->joinAction; action.empty() || action == "none") mon.status(BattleMon::WALKING);
}

// A unit marked BOSS earns points for each loss of hit points; a positive bossPoint is credited at
// death, in monsterDead().
void BattleGround::monsterHurt(BattleMon& mon, int lost) {
  if (mon.monVo->bossPoint == BattleMonVo::BOSS) addBossPoints(lost);
  monsterChanged(mon);
}

void BattleGround::monsterChanged(BattleMon& mon) {
  if (&mon == curSelectMon) notifyHud(&BattleHud::updateSelected, mon);
}

void BattleGround::addBossPoints(double points) {
  battleRecords.bossPoint += points;
  Oncer::lastRun(on<&BattleGround::showBossPoints>(this));
}

// The order matters: the trigger and the faces still find the unit in the lists, while checkWave()
// and winner() need it moved to the dead ones.
void BattleGround::monsterDead(BattleMon& mon) {
  if (stop) return;
  auto& record = *mon.monVo;
  if (trigger) trigger->checkMonDeadTrigger(mon);
  if (&mon == curSelectMon) lostSelect();
  // A unit that is both protected and a target counts only as protected.
  if (record.protectTarget) {
    --vo->protectNum;
    notifyHud(&BattleHud::showProtectKill);
  } else if (record.destroyTarget) {
    --vo->destroyNum;
    notifyHud(&BattleHud::showDestroyKill);
  }
  showDeathReactions(mon);
  std::erase(monsters, &mon);
  auto& own = sideOf(mon);
  own.monDead(&mon);
  // A count of 1 means that stageMons isn't empty, so front() is valid.
  if (own.numOnStage == 1) own.stageMons.front()->showFace(Face::LAUGH);
  checkWave();

  if (record.team != BattleTeamVo::PLAYER && !record.isObject && record.mode == MonsterVo::GROWN)
    ++battleRecords.killMons[record.type];
  if (record.bossPoint > 0) addBossPoints(record.bossPoint);
  if (record.team == BattleTeamVo::PLAYER) {
    notifyHud(&BattleHud::updateStageMonList);
    if (record.mode == MonsterVo::GROWN) GameSound::playMonVoice(record.type, "dead", true, true);
  }
  // The result is announced END_DELAY after the last death. Extends the battle time until then, so that a win doesn't
  // become a timeout. The clock isn't paused, because poison and buffs depend on it.
  if (battleTime.leftTime() > 0 && winner() == BattleTeamVo::PLAYER)
    battleTime.otime = std::max(battleTime.otime, battleTime.passTime() + END_DELAY + SOME_FRAMES);
  // Restarts the delay: deaths at 0 and 600 ms lead to one check, at 1600 ms.
  Caller::stopCall(on<&BattleGround::checkGameOver>(this));
  Caller::delayCall(on<&BattleGround::checkGameOver>(this), END_DELAY);
}

void BattleGround::showDeathReactions(const BattleMon& dead) {
  if (dead.monVo->leader)
    for (auto mon : findMonsByTeam(dead.team()))
      if (mon->hp() > 0) mon->showFace(Face::EXCLAMATION);
  // The dead unit is still in `monsters` and can be drawn. Then, or if the drawn unit is of
  // another team or already shows a face, nobody laughs.
  auto one = Random::element(monsters);
  if (one && one != &dead && one->team() == dead.team() && one->curface == 0) one->showFace(Face::LAUGH);
}

void BattleGround::checkWave() {
  for (auto& one : sides_) {
    // `waitingWave` stays set until processWave() runs, so that further deaths during the delay
    // don't unlock a second wave.
    if (one.waitingWave || !one.waveIsOver()) continue;
    one.waitingWave = true;
    Caller::delayCall(on<&BattleGround::processWave>(this, &one), WAVE_DELAY);
  }
}

void BattleGround::processWave(BattleSide* ofSide) {
  auto& team = *ofSide->vo;
  // Advances first, then unlocks: from wave 1 this sets the entry of wave 2.
  team.waveUnlock[++team.wave] = true;
  ofSide->waitingWave = false;
  if (trigger) trigger->checkTeamWaveStart(team.team, team.wave);
}

// Returns the winning team, or 0 while the battle is undecided. The order of the tests settles
// ties: time comes before escape, and if both sides are wiped out the enemy wins, because `own` is
// tested first.
int BattleGround::winner() {
  if (battleTime.leftTime() <= 0) return vo->winsBy(WinType::HOLD_OUT) ? BattleTeamVo::PLAYER : BattleTeamVo::ENEMY;
  if (escaped_) return BattleTeamVo::ENEMY;
  size_t own = 0, enemies = 0, fallen = 0;
  for (auto& one : sides_) {
    fallen += one.deadMons.size();
    if (one.vo->team == BattleTeamVo::PLAYER) {
      own += one.mons.size() + one.stageMons.size();
    } else {
      // Objects that still wait don't hold up the victory, but objects on the field count as
      // enemies.
      enemies += std::ranges::count_if(one.mons, [](BattleMon* mon) { return !mon->monVo->isObject; });
      enemies += one.stageMons.size();
    }
  }
  // Nobody wins before the first death, because some of the conditions below are true from the start.
  if (fallen == 0) return 0;
  if (own == 0) return BattleTeamVo::ENEMY;
  if (vo->winsBy(WinType::NO_ENEMY_LEFT) && enemies == 0) return BattleTeamVo::PLAYER;
  // monsterDead() lowers protectNum and destroyNum. With 3 protected units, the first death leaves
  // 2, which loses under ANY_PROTECTED, while ALL_PROTECTED waits for 0. The targets below follow
  // the same pattern.
  if (vo->losesBy(LoseType::ANY_PROTECTED) && vo->protectNum != vo->protectMaxNum) return BattleTeamVo::ENEMY;
  if (vo->losesBy(LoseType::ALL_PROTECTED) && vo->protectNum == 0) return BattleTeamVo::ENEMY;
  if (vo->winsBy(WinType::ANY_TARGET) && vo->destroyNum != vo->destroyMaxNum) return BattleTeamVo::PLAYER;
  if (vo->winsBy(WinType::ALL_TARGETS) && vo->destroyNum == 0) return BattleTeamVo::PLAYER;
  return 0;
}

void BattleGround::checkGameOver() {
  if (stop || !battleIsStart || !stories_.empty()) return;  // after a story, storyEnd() calls this function again
  winnerTeam = winner();
  if (winnerTeam == 0) return;
  battleStop();
  InnerLoop::LeaveLoop outside;
  // Emptied before the call, so that the callback can't run a second time.
  std::exchange(onComplete_, {})();
}

void BattleGround::escape() {
  InnerLoop::EnterLoop inside(loop);
  // Stays set, so if a story blocks the check now, the one after the story still finds the escape.
  escaped_ = true;
  checkGameOver();
}
