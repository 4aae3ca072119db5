#pragma once
// The one-shot script of a battle. Each of the record's triggers waits for a moment, an event, a death or a wave, then
// runs its "effects" and leaves the list, together with all others of its "id".
#include "battle/script/base_battle_trigger.h"
#include "runtime/core/value.h"

class BaseSkill;
class BaseTriggerEffect;

struct BattleTriggerType {
  static constexpr const char *NONE = "none", *TIME = "time", *EVENT = "event", *MON_DEAD = "monDead",
                              *WAVE_START = "waveStart";
  static bool has(const std::string& type) {
    return type == NONE || type == TIME || type == EVENT || type == MON_DEAD || type == WAVE_START;
  }
};

class BattleTrigger : public BaseBattleTrigger {
 public:
  void checkTimeTrigger() override;
  void checkMonDeadTrigger(BattleMon& unit) override;
  void checkTeamWaveStart(int team, int wave) override;
  void checkEventTrigger(const std::string& event);
  void activity(const Value& trigger);
  void effect(const Value& record);  // one of an unknown type, or without its unit, does nothing
  static bool hasEffect(const std::string& type) { return effectOf(type); }

  void step() override;
  void pause() override;
  void resume() override;
  void stop() override;

  std::vector<Ref<BaseTriggerEffect>> effects;  // those that still run

 private:
  template <class Holds>
  void check(const char* type, Holds holds);

  using Effect = void (BattleTrigger::*)(const Value& record);
  static Effect effectOf(const std::string& type);
  template <void (*run)(BattleGround&, const Value& para)>
  void onField(const Value& record);
  template <void (*run)(BattleMon&, const Value& para)>
  void onUnit(const Value& record);
  void raise(const Value& record);
  void monSkill(const Value& record);
  void delayChangeSkillShow(BaseSkill* skill, bool show);
  void shake(const Value& record);
  void shakeNow(const Value& para);

  Value::List firing_;  // one effect may set off further triggers, but never those that led to it
};
