/*
 * Casts skills by number in small simulated battles and checks when, how often and how hard they
 * hit. Each test builds a battle from JSON with begin(), attaches recorders to units, casts, then
 * moves battle time on with run() or holds it with pauseFor(). blowsOn() has to come after
 * begin(), because it listens to a unit of the current battle, and before the hits it is to count.
 * Expected damage is worked out from the skill's own parameters, read with para().
 */
#include "battle/fight.h"
#include "battle/unit/bullet_view.h"

namespace {
// Neither unit can be moved, so the distance between them stays as set, and the large hp lets unit
// 2 survive long series.
const char* const DUEL = R"([{"mid": 1, "team": 1, "x": 100, "moveImmune": true},
                             {"mid": 2, "x": 400, "hp": 90000, "moveImmune": true, "type": 1006010}])";

class ShotSkills : public Fight {
 protected:
  struct Blows : Object {
    void note(BattleGround* field) { at.push_back(field->now()); }
    std::vector<int> at;
  };
  struct Strikes : BaseSkill {  // records the damage of each hit, before random changes and defence
    // emplace_back returns the stored element, so the damage passes through unchanged.
    int useBaseDamage(int damage, BattleMon*, BulletView*, BattleMon*) override { return all.emplace_back(damage); }
    std::vector<int> all;
  };

  const std::vector<int>& blowsOn(int mid) {  // returns the times of all later hits on a unit
    // The returned reference points into the recorder, not into watched_, so it stays valid when
    // the vector grows for another unit.
    auto& blows = watched_.emplace_back(make<Blows>());
    unit(mid)->addEventListener(BattleMon::BE_HURT, on<&Blows::note>(blows.get(), ground.get()));
    return blows->at;
  }
  BaseSkill& castRight(int skill) {
    unit(1)->faceTo(1);
    return cast(unit(1), skill);
  }

 private:
  // Owns the recorders until the test ends, even when a loop begins several battles.
  std::vector<Ref<Blows>> watched_;
};
}  // namespace

TEST_F(ShotSkills, ShotSeriesStopInPausesAndThenFinish) {
  // Each pair is a skill and the blows its whole series must land. The first spells out std::pair
  // so that the list's type can be deduced; the others can then be plain braces.
  for (auto [skill, count] : {std::pair(11, 6), {35, 6}, {41, 3}, {42, 4}, {59, 10}, {88, 3}, {104, 3}, {93, 8}}) {
    SCOPED_TRACE(skill);
    begin(DUEL);
    unit(2)->x = 250;
    auto& blows = blowsOn(2);
    castRight(skill);
    run(150);
    // A copy, because blows is a live reference that would grow along with any hit during the
    // pause.
    size_t before = blows.size();
    pauseFor(6000);
    EXPECT_EQ(blows.size(), before);
    run(6000);
    EXPECT_EQ(std::ssize(blows), count);
  }
}

TEST_F(ShotSkills, TorpedoesKeepComingAfterTheirCasterDies) {
  std::vector<size_t> hits;
  for (bool dies : {false, true}) {
    begin(DUEL);
    unit(2)->x = 150;
    auto& blows = blowsOn(2);
    castRight(97);
    run(150);
    if (dies) kill(unit(1));
    run(5000);
    hits.push_back(blows.size());
  }
  // Rules out a trivial match: the series with a living caster must land at least three blows.
  EXPECT_GT(hits[0], 2);
  EXPECT_EQ(hits[1], hits[0]);
}

TEST_F(ShotSkills, OverlappingSkillsKeepTheCasterStillUntilBothEnd) {
  begin(DUEL);
  // DUEL makes the caster immovable, which would hide whether the skills set and restore this
  // flag.
  unit(1)->monVo->moveImmune = false;
  castRight(73), castRight(11);
  run(2000);
  EXPECT_TRUE(!unit(1)->attackable && unit(1)->monVo->moveImmune);
  // The skills overlap, so a skill that saved the other's temporary values as the caster's own
  // would leave it immovable here.
  run(2000);
  EXPECT_TRUE(unit(1)->attackable && !unit(1)->monVo->moveImmune);
}

TEST_F(ShotSkills, RepeatedHitsGrowAndCastsWithoutTargetsAreRefunded) {
  begin(DUEL);
  auto strikes = make<Strikes>();
  unit(1)->skilling.push_back(strikes.get());
  auto& skill = castRight(41);
  for (int frame = 0; frame < 60; ++frame, run(17)) ASSERT_EQ(unit(1)->curFaceto(), -1);
  run(2000);
  ASSERT_EQ(strikes->all.size(), 3u);
  // Each hit adds 0.8 of the 100 attack: for a damage parameter d the three are 100 * (d + 1), 100
  // * (d + 1.8) and 100 * (d + 2.6).
  for (int i = 0; i < 3; ++i) EXPECT_NEAR(strikes->all[i], 100 * (para(skill, "damage") + 1 + 0.8 * i), 1);

  // ap refers to the team's real value while shown is a plain copy taken at each update, so
  // checking both proves that the display was told after the refund.
  struct Bar : BattleHud {
    void updateApInfo() override { shown = ap; }
    int &ap, shown = 0;
    explicit Bar(int& its) : ap(its) {}
  } bar{unit(1)->teamVo->ap};
  ground->hud = &bar;
  // Turns the caster away from the sole enemy, so this cast finds no target.
  unit(1)->faceTo(-1);
  int ap = bar.ap;
  skill.startShow = true;
  skill.activity();
  runThroughTheShow();
  // The refund appears as a net gain of one cost, since this direct activity() call isn't paid
  // for.
  EXPECT_EQ(std::pair(bar.ap, bar.shown), std::pair(ap + skill.cost(), ap + skill.cost()));
  // bar is a local object, so the battle must let go of it before the test returns.
  ground->hud = nullptr;
  EXPECT_TRUE(unit(1)->attackable);
}

TEST_F(ShotSkills, StuckArrowsExplodeTogetherAndTheirEffectEnds) {
  begin(DUEL);
  auto& blows = blowsOn(2);
  auto& skill = castRight(113);
  // Steps in short frames to stop right after the last arrow sticks, with a limit of 300 * 17 =
  // 5100, so the explosion is timed from that hit.
  for (int i = 0; i < 300 && std::ssize(blows) < para(skill, "num"); ++i) run(17);
  int before = lostHealth(2);
  run(400);
  EXPECT_EQ(lostHealth(2), before);
  run(200);
  EXPECT_NEAR(lostHealth(2) - before, 100 * para(skill, "arrowDamage") * para(skill, "num"), 1);
  run(3000);
  EXPECT_TRUE(unit(1)->skilling.empty());
  // The caster's colour is the reference for a victim without any tint.
  EXPECT_EQ(unit(2)->container->colour(), unit(1)->container->colour());
}

TEST_F(ShotSkills, LightningHitsEnemiesOnceAndStopsAtGaps) {
  // In order of distance the enemies are 3, 2, 4 and 5. The first three stand 110 apart, but a gap
  // of 230 separates unit 5 from unit 4.
  begin(R"([{"mid": 1, "team": 1, "x": 50}, {"mid": 2, "x": 260, "moveImmune": true},
            {"mid": 3, "x": 150, "moveImmune": true}, {"mid": 4, "x": 370, "moveImmune": true}, {"mid": 5, "x": 600}])");
  auto &second = blowsOn(2), &first = blowsOn(3), &third = blowsOn(4);
  castRight(12);
  run(3000);
  ASSERT_TRUE(first.size() == 1 && second.size() == 1 && third.size() == 1);
  EXPECT_NEAR(second[0] - first[0], 360, 35);
  EXPECT_NEAR(third[0] - second[0], 360, 35);
  EXPECT_EQ(lostHealth(5), 0);
}

TEST_F(ShotSkills, NetsCatchTheWeakestEnemiesButNoObjects) {
  begin(R"([{"mid": 1, "team": 1, "x": 50}, {"mid": 2, "x": 200, "hp": 900}, {"mid": 3, "x": 300, "hp": 500},
            {"mid": 4, "x": 400, "hp": 700}, {"mid": 5, "x": 500, "hp": 600}, {"mid": 6, "x": 600, "hp": 300}])");
  // Unit 6 has the least hp and would be caught first if objects counted. The nets then go to 500,
  // 600 and 700 hp, sparing unit 2 with 900.
  unit(6)->setModeItem();
  castRight(49);
  run(300);
  for (int mid : {2, 3, 4, 5, 6}) EXPECT_EQ(lostHealth(mid) > 0, mid >= 3 && mid <= 5) << mid;
  EXPECT_LT(unit(5)->x, 450);
}

TEST_F(ShotSkills, StoneArrowsOutlastTheirCasterHitOnceAndDisappear) {
  for (Point far : {Point{500, 520}, {100, 760}}) {
    // Unit 3 leaves team 1 a living member after the caster is killed.
    begin(
        R"([{"mid": 1, "team": 1, "x": 100, "y": 520}, {"mid": 2, "moveImmune": true}, {"mid": 3, "team": 1, "x": 600}])");
    unit(2)->moveTo(far.x, far.y);
    ground->quickSkill = true;
    run(1500);
    int shown = ground->container->childCount();
    auto& blows = blowsOn(2);
    auto& skill = give(unit(1), 99);
    skill.activity();
    runThroughTheShow();
    kill(unit(1));
    unit(1)->dispose();
    run(3000);
    EXPECT_EQ(blows.size(), 1u);
    // The one missing child is the disposed caster; an arrow left on the field would make up for
    // it and fail the check.
    EXPECT_EQ(ground->container->childCount(), shown - 1);
  }
}

TEST_F(ShotSkills, CaughtBulletsTurnAroundAndHitTheirShooter) {
  for (int skill : {104, 108}) {
    SCOPED_TRACE(skill);
    begin(DUEL);
    unit(2)->onAttack(unit(1));
    // Waits until the enemy's bullet is within 100 of the caster, so that the skill can catch it
    // in flight.
    for (int i = 0; i < 300 && ground->bullets.at(0)->x > 200; ++i) run(17);
    castRight(skill);
    run(17);
    auto bullet = ground->bullets.back();
    EXPECT_EQ(bullet->master, unit(1));
    EXPECT_NEAR(bullet->x, 210, 50);
    run(1500);
    EXPECT_EQ(lostHealth(1), 0);
    EXPECT_GT(lostHealth(2), 0);
  }
}

TEST_F(ShotSkills, WhirlwindsHitRightAfterAPause) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 160, "moveImmune": true}])");
  auto& blows = blowsOn(2);
  castRight(108);
  run(300);
  pauseFor(1000);
  run(20);
  EXPECT_EQ(blows.size(), 2u);
}

TEST_F(ShotSkills, DragonWindHealsAlliesBeforeItHitsEnemies) {
  begin(R"([{"mid": 1, "team": 1, "x": 50}, {"mid": 2, "team": 1, "x": 150}, {"mid": 3, "team": 1, "x": 250},
            {"mid": 4, "x": 400}, {"mid": 5, "x": 500}])");
  wound(unit(3), 500);
  auto &first = blowsOn(4), &second = blowsOn(5);
  auto& skill = castRight(34);
  pauseFor(1000);
  run(1000);
  // Half of the 1000 hp is gone, so the cure has room to show in full.
  EXPECT_EQ(unit(3)->hp(), 500 + int(1000 * para(skill, "cure")));
  EXPECT_TRUE(first.empty() && !unit(1)->attackable);
  run(800);
  ASSERT_TRUE(first.size() == 1 && second.size() == 1 && unit(1)->attackable);
  EXPECT_NEAR(second[0] - first[0], 300, 20);
}

TEST_F(ShotSkills, OnlyThreePatchesActUntilTheirCasterDies) {
  begin(
      R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 270, "moveImmune": true}, {"mid": 3, "team": 1, "x": 600}])");
  auto& blows = blowsOn(2);
  auto& skill = castRight(103);
  for (int i = 0; i < 3; ++i) skill.activity();
  run(1100);
  // Four casts leave three patches, whose damage arrives as a single blow of three times the
  // amount, rounded down once.
  EXPECT_EQ(blows.size(), 1u);
  EXPECT_EQ(lostHealth(2), int(3 * (para(skill, "areaDamage") + 100 * para(skill, "areaDamageAdd"))));
  kill(unit(1));
  run(1500);
  int before = lostHealth(2);
  run(3000);
  EXPECT_EQ(lostHealth(2), before);
}

TEST_F(ShotSkills, BlastsWaitForAHitAndPoolsBurnOut) {
  begin(DUEL);
  auto& blows = blowsOn(2);
  auto& skill = castRight(114);
  run(2000);
  EXPECT_TRUE(blows.empty());
  unit(2)->beAttack(*unit(1));
  run(1500);
  EXPECT_EQ(unit(2)->all_movespd(), 1);
  run(8000);
  // One for the strike that sets it off, then for each blast its own hit and two pool hits per
  // unit of time. With 2 blasts and a time of 3 that would be 1 + 2 * (1 + 6) = 15.
  EXPECT_EQ(blows.size(), 1 + para(skill, "blastNum") * (1 + 2 * para(skill, "time")));
  EXPECT_EQ(ground->containerBottom->childCount(), 0);
}

TEST_F(ShotSkills, BlastsStopOnceOneLeavesTheVictimDead) {
  for (auto [life, pools] : {std::pair(1, 1), {80000, 2}}) {
    begin(DUEL);
    castRight(114);
    unit(2)->beAttack(*unit(1));
    // Done after the strike, so that exactly life hp remain whatever the strike took. With 1 left
    // the victim is dead by 500 and a single pool appears; with 80000 it outlives the first blast
    // and there are two.
    wound(unit(2), unit(2)->hp() - life);
    run(500);
    EXPECT_EQ(unit(2)->dead(), life == 1);
    kill(unit(2));
    run(900);
    EXPECT_EQ(ground->containerBottom->childCount(), pools);
  }
}
