#pragma once
// A fight on the plain field (x 60 to 580, y 540 to 840), stepped by hand and entered for the whole test:
//   begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160}])");
//   cast(unit(1), 55);  run(1000);  EXPECT_LT(unit(2)->hp(), 1000);
// A unit is of side 2 and stands at y 600 with 1000 hit points, an attack of 100 and no defence, skill or critical
// hits, unless it says otherwise. It stands still; "ai_search": 2 lets it walk and strike. Damage that isn't real is
// drawn from 80 to 120 percent. Such units bump only within 46 px, so they can be set close together.
#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "support/screen.h"

class Fight : public Screen {
 protected:
  Fight();
  ~Fight() override;

  // In place of the one before. `more`: JSON with other keys of the battle record; its "side" goes to both sides.
  void begin(const std::string& units, const std::string& more = "{}", uint64_t seed = 1);
  void begin(const Ref<BattleVo>& battle, uint64_t seed);
  void run(int ms);
  void pauseFor(int ms);
  int lost(int mid) const;                // of its life
  int runToTheEnd(int mostMs = 600'000);  // gives the winner, or 0
  void runThroughTheShow();               // until the field goes on

  BattleMon* unit(int64_t mid) const { return ground->findMonByMid(mid, true); }
  static BaseSkill& give(BattleMon* caster, int skill, int lv = 1);  // as its first skill, or else its second
  static BaseSkill& cast(BattleMon* caster, int skill, int lv = 1);  // the same, and casts it without a show
  static double para(const BaseSkill& skill, const char* key) { return skill.table().para[key].num(); }
  static void wound(BattleMon* mon, int hp) { mon->beHurt(DamageType::NONE, nullptr, hp, {.realAtk = true}); }
  static void kill(BattleMon* mon) { wound(mon, 1 << 30); }

  Ref<BattleGround> ground;
  std::optional<InnerLoop::EnterLoop> inside;  // reset it to play the screen's part
  int completions() const { return ends_->count; }

 private:
  struct Ends : Object {
    void add() { ++count; }
    int count = 0;
  };
  Ref<Ends> ends_;
  double hitSpace_;  // the tables' own
};
