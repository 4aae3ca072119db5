/*
 * Delays a call: init() starts the timer, step() polls it, and complete() calls func unless the
 * watched unit is dead, then marks the effect as completed either way.
 */
#include "battle/script/trigger_effect.h"

#include "battle/unit/battle_mon.h"

BaseTriggerEffect::BaseTriggerEffect(const Value& record)
    : id(record["id"].text()), type(record["type"].text()), para(record["para"]) {}

void DelayTriggerEffect::init(int time, const Callback<>& call, BattleMon* whoMustLive) {
  timer = Cooldowner(time);
  timer.activity();
  func = call;
  mondeadcheck = whoMustLive;
}

void DelayTriggerEffect::step() {
  if (timer.cooldown()) complete();
}

void DelayTriggerEffect::complete() {
  if (!mondeadcheck || !mondeadcheck->dead()) func();
  BaseTriggerEffect::complete();
  mondeadcheck = nullptr;
}
