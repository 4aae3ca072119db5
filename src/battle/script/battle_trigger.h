#pragma once
// The one-shot script of a battle. Each of the record's triggers waits for a moment, an event, a death or a wave, then
// runs its "effects" and leaves the list, together with all others of its "id". The field tells it what happens.
#include "battle/script/script_kinds.h"

class BaseSkill;
class BaseTriggerEffect;
class BattleGround;
class BattleMon;

struct BattleTriggerType {
  static ScriptKinds dic();
  static constexpr const char *NONE = "none", *TIME = "time", *EVENT = "event", *MON_DEAD = "monDead",
                              *WAVE_START = "waveStart";
};

class BattleTrigger : public Object {
 public:
  explicit BattleTrigger(BattleGround& field) : ground_(field) {}

  void checkTimeTrigger();                    // each second, also in a pause, and after each pause
  void checkMonDeadTrigger(BattleMon& unit);  // before the field takes it off its lists
  void checkTeamWaveStart(int team, int wave);
  void checkEventTrigger(const std::string& event);
  void activity(const Value& trigger);
  void effect(const Value& record);  // one of an unknown type, or without its unit, does nothing
  static bool hasEffect(const std::string& type) { return effectOf(type); }

  void step();  // with the areas, every 125 ms

  std::vector<Ref<BaseTriggerEffect>> effects;  // those that still run

 private:
  template <class Test>
  void check(const char* type, Test fits);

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

  BattleGround& ground_;
  Value::List firing_;  // one effect may set off further triggers, but never those that led to it
};
