#pragma once
// Base of battle tests: a fight on the plain field (x 60 to 580, y 540 to 840). The test steps the frames, and runs
// inside the battle's loop:
//   begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160}])");
//   cast(unit(1), 55);  run(1000);  EXPECT_LT(unit(2)->hp(), 1000);
// Unless its JSON says otherwise, a unit is on side 2 at y 600, has 1000 hit points, an attack of 100, and no defence,
// skill or critical hits. It stands still; "ai_search": 2 lets it walk and attack. Damage is random, from 80 to 120
// percent, unless it is real damage. Units only collide within 46 px, so they can be placed close together.
#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "support/screen.h"

class Fight : public Screen {
 protected:
  Fight();
  ~Fight() override;

  // Replaces the previous fight. `more` is JSON with further members of the battle record. The members of its object
  // "side" are added to both teams.
  void begin(const std::string& units, const std::string& more = "{}", uint64_t seed = 1);
  void begin(const Ref<BattleVo>& battle, uint64_t seed);
  void run(int ms);
  void pauseFor(int ms);
  int lostHealth(int mid) const;          // hit points
  int runToTheEnd(int mostMs = 600'000);  // returns the winning team, or 0
  void runThroughTheShow();               // runs the cast show, until the battle continues

  BattleMon* unit(int64_t mid) const { return ground->findMonByMid(mid, true); }
  static BaseSkill& give(BattleMon* caster, int skill, int lv = 1);  // as the second skill if the caster has one
  static BaseSkill& cast(BattleMon* caster, int skill, int lv = 1);  // gives the skill, and casts it without a show
  static double para(const BaseSkill& skill, const char* key) { return skill.table().para[key].num(); }
  static void wound(BattleMon* mon, int hp) { mon->beHurt(DamageType::NONE, nullptr, hp, {.realAtk = true}); }
  static void kill(BattleMon* mon) { wound(mon, 1 << 30); }

  Ref<BattleGround> ground;
  std::optional<InnerLoop::EnterLoop> inside;  // reset it to run code outside the battle's loop, as the screen does
  int endCount() const { return ends_->count; }

 private:
  struct Ends : Object {
    void add() { ++count; }
    int count = 0;
  };
  Ref<Ends> ends_;
  double hitSpace_;  // the value from the tables, which is restored at the end
};
