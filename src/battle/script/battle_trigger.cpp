// Decides when triggers fire. Their effects are in battle_trigger_effects.cpp.
#include "battle/script/battle_trigger.h"

#include "battle/field/battle_ground.h"
#include "battle/script/trigger_effect.h"
#include "battle/unit/battle_mon.h"
#include "runtime/core/lists.h"

template <class Test>
void BattleTrigger::check(const char* type, Test fits) {
  auto& waiting = ground_.vo->triggers;
  // Walks a copy, because activity() erases from the original list. The check with holds() skips
  // entries that went meanwhile: if two triggers share an id and both fit, the first one's firing
  // removes the second.
  for (auto& one : Value::List(waiting))
    if (one["type"].text() == type && fits(one["para"]) && holds(waiting, one)) activity(one);
}

void BattleTrigger::checkTimeTrigger() {
  check(BattleTriggerType::TIME, [&](const Value& para) {
    // "time" is in seconds and passTime() in milliseconds: 3 fires at the first check from 3000
    // on. Without "time" the trigger never fires this way.
    return !para["time"].none() && para["time"].num() * 1000 <= ground_.battleTime.passTime();
  });
}

void BattleTrigger::checkMonDeadTrigger(BattleMon& unit) {
  check(BattleTriggerType::MON_DEAD, [&](const Value& para) { return unit.monVo->isNamed(para["mid"].big()); });
}

void BattleTrigger::checkTeamWaveStart(int team, int wave) {
  check(BattleTriggerType::WAVE_START, [&](const Value& para) { return para["team"] == team && para["wave"] == wave; });
}

void BattleTrigger::checkEventTrigger(const std::string& event) {
  check(BattleTriggerType::EVENT, [&](const Value& para) { return para["event"].text() == event; });
}

void BattleTrigger::activity(const Value& trigger) {
  // The trigger stays on the waiting list while its effects run, so an "event" effect could reach
  // it again. This stops such a loop.
  if (holds(firing_, trigger)) return;
  firing_.push_back(trigger);
  for (auto& one : trigger["effects"].list()) effect(one);
  firing_.pop_back();
  std::erase_if(ground_.vo->triggers, [&](const Value& one) { return one["id"].text() == trigger["id"].text(); });
}

void BattleTrigger::effect(const Value& record) {
  if (auto run = effectOf(record["type"].text())) (this->*run)(record);
}

void BattleTrigger::step() {
  std::erase_if(effects, [](auto& one) { return one->completed; });
  // Steps a copy, since a step may cast a skill or otherwise lead to new entries in `effects`,
  // which would invalidate the iteration.
  for (auto& one : std::vector(effects)) one->step();
}
