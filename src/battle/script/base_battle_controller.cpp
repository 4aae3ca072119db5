/*
 * Reads a scripted controller from its record and decides when it acts. step() checks the switch,
 * the time limits, the wave and the cooldown in turn, and calls the virtual activity() if they all
 * allow it.
 */
#include "battle/script/base_battle_controller.h"

#include "battle/field/battle_ground.h"

namespace {
// Initialising this constant registers the class under both types. The second add() runs only if
// the first returns true.
const bool baseBattleControllerKnown =
    BattleControllers::add<BaseBattleController>("base") && BattleControllers::add<BaseBattleController>("none");

// Numbers below 1000 count as seconds, others as ms: 30 gives 30000, 1500 stays 1500, and -5 gives
// 0.
int secondsOrMs(const Value& time) { return time.whole() < 1000 ? std::max(time.whole(), 0) * 1000 : time.whole(); }
}  // namespace

void BaseBattleController::buildByObject(const Value& record, BattleGround& field) {
  ground = &field;
  id = record["id"].text();
  type = record["type"].text();
  para = record["para"];
  timer = Cooldowner(para["interval"].whole());
  activited = para["activited"].flag(true);
  afterTime = secondsOrMs(para["afterTime"]);
  beforeTime = secondsOrMs(para["beforeTime"]);
  // The member's own value is the default, so a record without this entry keeps -1, which turns
  // off the wave check in step().
  afterWave = para["afterWave"].whole(afterWave);
  afterWaveTeam = para["afterWaveTeam"].whole(afterWaveTeam);
}

void BaseBattleController::step() {
  int now = ground->battleTime.passTime();
  if (!activited || now < afterTime || (beforeTime > 0 && now > beforeTime)) return;
  if (afterWave >= 0) {
    auto team = ground->vo->getTeam(afterWaveTeam);
    if (!team || team->wave < afterWave) return;
  }
  if (!timer.cooldown()) return;
  // Reached only after the other checks, so a step that fails one of them doesn't restart the
  // cooldown.
  timer.activity();
  activity();
}

Ref<BaseBattleController> BattleControllerType::buildByObject(const Value& record, BattleGround& field) {
  auto controller = BattleControllers::make(record["type"].text());
  if (controller) controller->buildByObject(record, field);
  return controller;
}
