#pragma once
// What the field tells the runner of a record's triggers, so that the field needn't know what they can do. The runner
// enters itself:
//   static const bool triggerKnown =
//       Makers<BaseBattleTrigger, std::string>::add<BattleTrigger>(BaseBattleTrigger::RUNNER);
#include "framework/makers.h"

class BattleGround;
class BattleMon;

class BaseBattleTrigger : public Object {
 public:
  static constexpr const char* RUNNER = "triggers";
  static Ref<BaseBattleTrigger> of(BattleGround& field) {
    auto runner = Makers<BaseBattleTrigger, std::string>::make(RUNNER);
    if (runner) runner->ground = &field;
    return runner;
  }

  virtual void checkTimeTrigger() = 0;                    // each second, also in a pause, and after each pause
  virtual void checkMonDeadTrigger(BattleMon& unit) = 0;  // before the field takes it off its lists
  virtual void checkTeamWaveStart(int team, int wave) = 0;
  virtual void step() = 0;  // with the areas, every 125 ms
  virtual void pause() = 0;
  virtual void resume() = 0;
  virtual void stop() = 0;

 protected:
  BattleGround* ground = nullptr;
};
