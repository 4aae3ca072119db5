#pragma once
// The triggers of a battle. Each trigger in the record waits for a time, an event, a death or a wave, then runs its
// "effects" once. After that it is removed, together with all other triggers of the same "id". The field calls the
// check functions.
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

  void checkTimeTrigger();                    // called each second, also in a pause, and after each pause
  void checkMonDeadTrigger(BattleMon& unit);  // called before the field removes the unit from its lists
  void checkTeamWaveStart(int team, int wave);
  void checkEventTrigger(const std::string& event);
  void activity(const Value& trigger);
  void effect(const Value& record);  // ignores unknown types and missing units
  static bool hasEffect(const std::string& type) { return effectOf(type); }

  void step();  // called together with the areas, every 125 ms

  std::vector<Ref<BaseTriggerEffect>> effects;  // the effects that are still running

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
  // Triggers whose effects are running. An effect may fire further triggers, but never those that led to it.
  Value::List firing_;
};
