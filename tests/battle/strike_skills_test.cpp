/*
 * Tests skills that alter the caster's next strikes, act over time, heal, turn enemies or dash. A
 * typical test casts with unit 1, lands blows through strike(), lets battle time pass with run(),
 * and compares lost health with values computed from para(). Casting puts a skill into effect, so
 * it comes before the strikes it should change, and activity() casts the same skill again. The
 * suite names are aliases of one fixture, so they share its helper and differ just in how results
 * are grouped.
 */
#include "battle/fight.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/movement/base_move.h"

namespace {
// A caster and three enemies that don't move: two close together, and one far away.
const char* const HUDDLE = R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160, "moveImmune": true, "hp": 9000},
  {"mid": 3, "x": 220, "moveImmune": true, "hp": 9000}, {"mid": 4, "x": 600, "moveImmune": true, "hp": 9000}])";
// Enemies in the path of a dash, and one beside the path.
const char* const LANE = R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 220, "def": 50, "moveImmune": true},
  {"mid": 3, "x": 320, "moveImmune": true}, {"mid": 4, "x": 260, "y": 760, "moveImmune": true}])";

class Strikes : public Fight {
 protected:
  // Lands unit 1's blow at once, without waiting for an attack to play out. Tests use the result
  // as the health taken by the blow itself, to separate it from later damage.
  int strike(int mid) { return unit(mid)->beAttack(*unit(1)); }
};
}  // namespace

using ComboSkills = Strikes;
using LastingSkills = Strikes;
using HeavySkills = Strikes;
using HealingSkills = Strikes;
using MindSkills = Strikes;
using DashSkills = Strikes;

TEST_F(ComboSkills, LastForTheirNumberOfHits) {
  // Each case holds a skill, a parameter name and a number to add to that parameter: skill 100
  // must last num + 1 blows, skill 54 exactly num.
  const std::tuple<int, const char*, int> CASES[] = {{86, "", 1},    {69, "", 1},     {83, "", 8},    {38, "", 4},
                                                     {54, "num", 0}, {100, "num", 1}, {77, "num", 1}, {96, "num", 0}};
  for (auto [id, key, more] : CASES) {
    begin(HUDDLE);
    auto& skill = cast(unit(1), id);
    int blows = 0;
    // The limit of 20 makes a skill that never leaves skilling fail instead of hanging the test.
    for (; !unit(1)->skilling.empty() && blows < 20; ++blows) strike(2);
    EXPECT_EQ(blows, para(skill, key) + more) << id;
  }
}

TEST_F(ComboSkills, OverlappingCombosRestoreTheCastersValues) {
  for (int first : {86, 54, 100, 83, 38, 96}) {
    for (int second : {69, 100, 83, 38}) {
      begin(HUDDLE);
      auto caster = unit(1);
      // Reads the values afresh at each call, so the copy taken before the first cast can be
      // compared with the state at the end. The size of skilling is included to prove that no
      // combo is still active.
      auto traits = [&] {
        auto& its = *caster->monVo;
        return std::tuple(its.atk_dis, its.powdef, caster->attackWaitTime, its.attack->type, caster->skilling.size());
      };
      auto own = traits();
      auto& again = cast(caster, first);
      strike(2);
      cast(caster, second);
      strike(2);
      // The first skill is cast again while the second may still be active, which would go wrong
      // if a cast took the changed values for the caster's own. The twelve strikes then use up
      // whatever remains.
      again.activity();
      for (int i = 0; i < 12; ++i) strike(3);
      EXPECT_EQ(traits(), own) << first << " and " << second;
    }
  }
}

TEST_F(ComboSkills, ThrownEnemiesLandBehindTheCasterHurtingTheirAllies) {
  // Unit 3 stands behind the caster, near the left edge where unit 2 comes down, and is hurt by
  // the landing, not by the strike.
  begin(
      R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160}, {"mid": 3, "x": 80, "y": 660, "moveImmune": true}])");
  unit(1)->faceTo(1);
  cast(unit(1), 72);
  strike(2);
  run(700);
  EXPECT_EQ(lostHealth(3), 0);
  run(110);
  EXPECT_NEAR(unit(2)->x, unit(2)->engine->boardMinX, 10);
  run(50);
  EXPECT_GT(lostHealth(3), 0);
}

TEST_F(ComboSkills, ShotsCountOnlyIfOtherEnemiesAreAhead) {
  begin(HUDDLE);
  auto& skill = cast(unit(1), 111);
  unit(1)->faceTo(-1);
  // Nothing but the caster itself is on this side, so these nine shots must not use up the skill.
  for (int i = 0; i < 9; ++i) unit(1)->onAttack(unit(2));
  unit(1)->faceTo(1);
  for (int i = 0; i < para(skill, "timeNum"); ++i) {
    // Checked before each shot, so the skill must last through exactly timeNum shots, not fewer.
    ASSERT_FALSE(unit(1)->skilling.empty());
    unit(1)->onAttack(unit(2));
  }
  EXPECT_TRUE(unit(1)->skilling.empty());
  run(3000);
  EXPECT_GT(lostHealth(3) + lostHealth(4), 0);
}

TEST_F(LastingSkills, PoisonGrowsSeparatelyForEachEnemy) {
  begin(HUDDLE);
  auto& skill = cast(unit(1), 51);
  // The sums below hold just for three poisoned blows: two fall on unit 2 and one on unit 3.
  ASSERT_EQ(para(skill, "num"), 3);
  int second = strike(2), third = strike(3);
  second += strike(2);
  third += strike(3);  // the fourth blow: only three are poisoned
  run(200);
  double dose = para(skill, "atk") + 100 * para(skill, "atkAdd");
  // Taking off the strikes leaves the poison. Unit 2's doses are added before rounding down, so
  // this can differ by one from twice unit 3's loss.
  EXPECT_EQ(lostHealth(2) - second, int(2 * dose));
  EXPECT_EQ(lostHealth(3) - third, int(dose));
}

TEST_F(LastingSkills, CharmPausesAndItsVictimsDeathHalvesTheCooldown) {
  begin(HUDDLE);
  auto& skill = cast(unit(1), 110, 5);
  strike(2);
  run(500);
  EXPECT_TRUE(unit(2)->targetMon == unit(3) && unit(2)->buff->get_bosou());
  int before = lostHealth(2);
  pauseFor(5000);
  EXPECT_EQ(lostHealth(2), before);
  kill(unit(2));
  run(2500);
  // 500 + 2500 = 3000 of battle time has passed since the cast; the pause of 5000 doesn't count.
  EXPECT_NEAR(skill.cder.leftTime(), skill.cd() / 2 - 3000, 50);
}

TEST_F(LastingSkills, CrystalsBurstOnceOnDeathOrAfterASecond) {
  // NOBODY is zero, so dies also serves as the condition for killing the victim.
  enum { NOBODY, VICTIM, CASTER_FIRST };
  for (int dies : {NOBODY, VICTIM, CASTER_FIRST}) {
    begin(HUDDLE);
    auto& skill = cast(unit(1), 67);
    strike(2);
    if (dies == CASTER_FIRST) {
      kill(unit(1));
      // Still short of the second after which the crystal bursts by itself, so the victim's death
      // is what sets it off, even with the caster dead.
      run(750);
    }
    if (dies) kill(unit(2));
    EXPECT_EQ(ground->bullets.size(), dies ? 1u : 0u);
    run(3000);
    // A further death after the burst must not cause another one. Two bursts would take about 200
    // * areaAtk, far outside the tolerance.
    kill(unit(2));
    run(3000);
    EXPECT_NEAR(lostHealth(3), 100 * para(skill, "areaAtk"), 21 * para(skill, "areaAtk")) << dies;
    EXPECT_EQ(lostHealth(4), 0);
  }
}

TEST_F(LastingSkills, NewFiresReplaceOldOnesAndOutlastTheirVictim) {
  begin(HUDDLE);
  auto& skill = cast(unit(1), 89);
  strike(4);
  run(500);
  skill.activity();
  strike(2);
  kill(unit(2));
  // Starts at 1 for a pulse that comes before the loop's first reading. Each later slice of 250
  // adds at most one, when unit 3 lost health in it.
  int far = lostHealth(4), pulses = 1;
  for (int i = 0; i < 40; ++i) {
    int before = lostHealth(3);
    run(250);
    pulses += lostHealth(3) > before;
  }
  EXPECT_EQ(pulses, para(skill, "fireNum"));
  // The old fire burned at unit 4, so any further loss there would mean that it survived the new
  // one.
  EXPECT_EQ(lostHealth(4), far);
}

TEST_F(LastingSkills, TheElectricChargeDoesntRunOutDuringPauses) {
  begin(HUDDLE);
  auto& skill = cast(unit(1), 81);
  pauseFor(20'000);
  // The two attacks on the caster fall 100 before and 100 after the charge ends, not counting the
  // pause, so just the first attacker is hurt.
  run(int(para(skill, "time")) - 100);
  unit(1)->beAttack(*unit(2));
  run(200);
  unit(1)->beAttack(*unit(3));
  EXPECT_GT(lostHealth(2), 0);
  EXPECT_EQ(lostHealth(3), 0);
}

TEST_F(HeavySkills, SwordKillsDoubleTheHealingAndResetCooldowns) {
  for (bool kills : {false, true}) {
    begin(HUDDLE);
    wound(unit(1), 900);
    // Leaves 1 of 9000 hp, so that the sword's blow kills.
    if (kills) wound(unit(2), 8999);
    auto& other = cast(unit(1), 68);
    auto& sword = cast(unit(1), 32);
    // The sword's damage comes later, so the strike itself takes nothing.
    EXPECT_EQ(strike(2), 0);
    run(700);
    // The healing follows the full blow, not the 1 hp the victim had left. A blow of 200 with a
    // cure of 0.5 would heal 100 on a kill and 50 otherwise.
    EXPECT_EQ(unit(1)->hp(), 100 + int(int(100 * para(sword, "damage")) * para(sword, "cure") / (kills ? 1 : 2)));
    EXPECT_EQ(sword.cder.cooldown(), kills);
    EXPECT_EQ(other.cder.cooldown(), kills);
  }
}

TEST_F(HeavySkills, OnlyADeadlyBlowSummonsASkeleton) {
  begin(HUDDLE);
  auto& skill = cast(unit(1), 60);
  strike(2);
  EXPECT_EQ(ground->findMonsByTeam(1).size(), 1u);
  wound(unit(3), unit(3)->hp() - 1);
  skill.activity();
  strike(3);
  ASSERT_EQ(ground->findMonsByTeam(1).size(), 2u);
  EXPECT_EQ(ground->monsters.back()->all_atk(), int(100 * para(skill, "ability")));
}

TEST_F(HealingSkills, EachPeachDistractsOneAttacker) {
  begin(HUDDLE);
  wound(unit(1), 500);
  // Unit 4 is left without a target, to show that the peaches draw just those who were attacking
  // the caster.
  unit(2)->targetMon = unit(3)->targetMon = unit(1);
  auto& skill = cast(unit(1), 82, 3);
  EXPECT_EQ(ground->findMonsByTeam(1).size(), 1 + para(skill, "num"));
  EXPECT_TRUE(unit(2)->targetMon->monVo->isObject && unit(3)->targetMon->monVo->isObject);
  EXPECT_NE(unit(2)->targetMon, unit(3)->targetMon);
  EXPECT_FALSE(unit(4)->targetMon);
  run(1500);
  EXPECT_LT(lostHealth(1), 500);
}

TEST_F(HealingSkills, CastingWavesAgainOnlyRestartsTheirCount) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "team": 1, "x": 300}, {"mid": 3, "x": 200}])");
  for (int mid : {1, 2, 3}) wound(unit(mid), 900);
  auto& skill = cast(unit(1), 64);
  int wave = int(para(skill, "cure") + 100 * para(skill, "cureAdd"));
  run(500);
  skill.activity();
  run(400);
  // Casting again after 500 must not add a wave of its own: by 900 there has been one.
  EXPECT_EQ(unit(1)->hp(), 100 + wave);
  run(15'000);
  // One wave from the first cast plus a full new count. With a num of 5 that makes 6 waves, not
  // 10.
  EXPECT_EQ(unit(1)->hp(), 100 + wave * (1 + para(skill, "num")));
  EXPECT_EQ(unit(2)->hp() + unit(3)->hp(), 200);
}

TEST_F(MindSkills, EnemiesTurnAgainstAnAllyIfTheyHaveOne) {
  for (int id : {17, 58, 39}) {
    begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160}, {"mid": 3, "x": 500}])");
    cast(unit(1), id, 5);
    strike(2);
    EXPECT_TRUE(unit(2)->targetMon == unit(3) && unit(2)->buff->get_bosou() && !unit(2)->buff->get_stun()) << id;

    // Without an ally to turn against, the victim is stunned instead, except by skill 39.
    begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160}])");
    cast(unit(1), id);
    strike(2);
    EXPECT_EQ(unit(2)->buff->get_stun(), id != 39) << id;
  }
}

TEST_F(DashSkills, HitEachEnemyInTheirPathOnceDespitePauses) {
  for (int id : {16, 27}) {
    begin(LANE);
    unit(1)->targetMon = unit(3);
    auto& skill = cast(unit(1), id);
    run(50);
    pauseFor(3000);
    run(2000);
    double blow = 100 * para(skill, "damage");
    // A second hit would double the loss and break the 21% tolerance, which leaves room for random
    // changes.
    EXPECT_NEAR(lostHealth(3), blow, blow * 0.21) << id;
    EXPECT_EQ(lostHealth(2) == int(blow), id == 27) << "only the dragon's skill ignores defence";
    EXPECT_EQ(lostHealth(4), 0);
  }
}

TEST_F(DashSkills, DragonRushAlwaysReleasesItsVictimsAndCaster) {
  enum Mishap { KILLED, CAST_AGAIN, IMMOVABLE };
  for (auto mishap : {KILLED, CAST_AGAIN, IMMOVABLE}) {
    begin(LANE, R"({"winType": [2]})");
    auto& skill = cast(unit(1), 27);
    run(300);
    ASSERT_TRUE(unit(2)->leg->lockPause && !unit(1)->attackable);
    if (mishap == KILLED) kill(unit(1));
    if (mishap == IMMOVABLE) unit(1)->monVo->moveImmune = true;
    if (mishap == CAST_AGAIN) {
      // Moves the caster out of the first dash's lane and aims it down the field, so the new dash
      // doesn't pass unit 2 again. The victim held by the first one must still be let go.
      unit(1)->moveTo(600, 600);
      unit(1)->targetPoint = {600, 700};
      skill.activity();
    }
    run(2500);
    EXPECT_TRUE(!unit(2)->leg->lockPause && unit(1)->attackable) << mishap;
  }
}

TEST_F(DashSkills, RamsHitAtMeleeReachAndTheFirstHardest) {
  begin(HUDDLE);
  // Puts the caster 145 from unit 2, to test the edge of its reach.
  unit(1)->x = unit(2)->x - 145;
  auto& skill = cast(unit(1), 43, 5);
  run(500);
  int first = lostHealth(2);
  skill.activity();
  run(500);
  // The second loss is what was added after the first ram; the cast to double avoids integer
  // division.
  EXPECT_NEAR(double(first) / (lostHealth(2) - first), 10, 4.1);
}
