/*
 * Tries single skills in small fights and checks the hit points, buffs, positions and areas they
 * leave behind. A test begins a fight, gives or casts a skill by its number and, where time
 * matters, steps the loop to moments just before and after an expected change. The fixture names
 * are aliases of Fight and only group the tests.
 */
#include "battle/fight.h"

using SupportSkills = Fight;
using EmpoweredSkills = Fight;
using PoolSkills = Fight;

namespace {
const char* const LINE = R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 200, "moveImmune": true},
                             {"mid": 3, "x": 400, "moveImmune": true}])";
}

TEST_F(SupportSkills, SongIgnoresSummonsAndUnitsItWouldOverheal) {
  begin(R"([{"mid": 1, "team": 1}, {"mid": 2, "team": 1, "summonUnit": true}, {"mid": 3, "team": 1, "hp": 20},
            {"mid": 4, "team": 1}, {"mid": 5}])");
  // Unit 2 is at 100 but is a summon, and unit 3 is at 1 of 20 and could take back only 19. That
  // leaves unit 4, at 400, for the song.
  wound(unit(2), 900), wound(unit(3), 19), wound(unit(4), 600);
  auto& song = cast(unit(1), 37);
  EXPECT_EQ(unit(4)->hp(), 400 + int(para(song, "cure") + 100 * para(song, "cureAtkAdd")));
  EXPECT_EQ(unit(4)->all_defdama(), para(song, "defdama"));
}

TEST_F(SupportSkills, StoneFormStartsAfterSuddenDamageAndRespectsPauses) {
  begin(LINE);
  auto& stone = give(unit(1), 65);
  // The two losses of 150 add up to 300 without starting it; the single loss of 201 does.
  for (auto [loss, wanted] : {std::pair(0, false), {150, false}, {150, false}, {201, true}}) {
    wound(unit(1), loss);
    EXPECT_EQ(stone.skillAi(), wanted) << loss;
  }
  cast(unit(1), 80);
  run(500);
  pauseFor(9000);
  // 500 + 4400 ms of battle time have passed here, and 5200 after the next run. The effect ends in
  // between, so the pause of 9000 isn't counted.
  run(4400);
  EXPECT_TRUE(unit(2)->buff->get_bosou() && unit(2)->targetMon == unit(1) && !unit(3)->targetMon);
  run(300);
  EXPECT_FALSE(unit(2)->buff->get_bosou());
}

TEST_F(SupportSkills, AFlowerGrowsAfterPausesWhileTheUnicornLives) {
  begin(LINE, R"({"winType": [2]})");
  give(unit(1), 64);
  for (bool lives : {true, false}) {
    if (!lives) kill(unit(1));
    run(9000);  // until the last flower has faded
    int before = ground->containerBottom->childCount();
    ground->pause();
    ground->resume();
    EXPECT_EQ(ground->containerBottom->childCount(), before + lives);
  }
}

TEST_F(EmpoweredSkills, EarlierBulletsDontUseUpTheEmpoweredHit) {
  begin(R"([{"mid": 1, "team": 1, "x": 100, "type": 1006010}, {"mid": 2, "x": 400}])");
  // This shot is made before the skill is cast. It may hurt unit 2, but the skill has to stay in
  // `skilling` for the next hit.
  unit(1)->onAttack(unit(2));
  cast(unit(1), 14);
  run(4000);
  EXPECT_LT(unit(2)->hp(), 1000);
  ASSERT_EQ(unit(1)->skilling.size(), 1u);
  unit(2)->beAttack(*unit(1));
  EXPECT_TRUE(unit(2)->buff->get_stun() && unit(1)->skilling.empty());
}

TEST_F(EmpoweredSkills, EachStanceSwitchEmpowersAHitAndAttacksContinue) {
  begin(R"([{"mid": 1, "team": 1, "x": 100, "ai_search": 2}, {"mid": 2, "x": 170, "hp": 90000, "moveImmune": true}])");
  run(100);
  auto& stance = cast(unit(1), 33);
  EXPECT_EQ(unit(1)->monVo->atk_dis, 350);
  stance.activity();
  EXPECT_EQ(std::pair(unit(1)->monVo->atk_dis, unit(1)->skilling.size()), std::pair(80.0, size_t(2)));
  run(3000);
  EXPECT_TRUE(unit(1)->skilling.empty());
  int hp = unit(2)->hp();
  run(1500);
  EXPECT_LT(unit(2)->hp(), hp);
}

TEST_F(EmpoweredSkills, ShadowStepEndsVisiblyBehindTheTarget) {
  begin(LINE);
  unit(1)->targetMon = unit(3);
  cast(unit(1), 109);
  run(500);
  // Unit 3 is at x 400, so 490 is 90 beyond it as seen from the caster's start at 100.
  EXPECT_EQ(std::tuple(unit(1)->x, unit(1)->visible, unit(1)->alpha, unit(1)->curFaceto()),
            std::tuple(490, true, 1, 1));
}

TEST_F(PoolSkills, NewPoolsReplaceOldOnesAndOutlastTheirCaster) {
  begin(LINE, R"({"winType": [2]})");
  size_t areas = ground->areas.size();
  auto& pool = cast(unit(1), 55);
  int time = int(para(pool, "time"));
  run(time - 500);
  pool.activity();
  // The second pool has 500 ms left at this check, and the 600 ms that follow outlast it.
  run(time - 500);
  EXPECT_EQ(std::pair(ground->areas.size(), ground->objects.size()), std::pair(areas + 2, size_t(1)));
  run(600);
  EXPECT_EQ(ground->areas.size(), areas);
  EXPECT_TRUE(unit(1)->hp() == 1000 && unit(2)->hp() < 1000 && unit(3)->hp() == 1000);

  cast(unit(2), 55);
  kill(unit(2));
  run(2 * time);
  EXPECT_EQ(ground->areas.size(), areas + 2);
}

TEST_F(PoolSkills, ToyBearWaitsAFullSecondAfterAPause) {
  begin(LINE);
  cast(unit(1), 98);
  run(1100);
  int landed = unit(2)->hp();
  EXPECT_LT(landed, 1000);
  pauseFor(500);
  // The wait begins anew when the battle goes on: no hit within 950 ms, one by 1050.
  run(950);
  EXPECT_EQ(unit(2)->hp(), landed);
  run(100);
  EXPECT_LT(unit(2)->hp(), landed);
}

TEST_F(PoolSkills, FeathersWithoutATargetCostNothing) {
  begin(R"([{"mid": 1, "team": 1}, {"mid": 2, "joinTime": 99}])", R"({"side": {"ap": 20}})");
  auto& feathers = give(unit(1), 106);
  ground->useSkill(feathers);
  EXPECT_TRUE(unit(1)->teamVo->ap == 20 && feathers.cder.cooldown() && !ground->paused);
}

TEST_F(PoolSkills, IceSpreadsOutwardsAndStormsEndWithTheirCaster) {
  // Unit 3 is listed before unit 2 but stands farther away, so the stuns must follow the distance
  // and not the list. Unit 4 keeps side 1 from being empty once the caster is killed.
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 4, "team": 1, "x": 50, "y": 700},
            {"mid": 3, "x": 400, "hp": 9000}, {"mid": 2, "x": 200, "hp": 9000}])");
  auto& storm = cast(unit(1), 107);
  EXPECT_TRUE(unit(2)->buff->get_stun() && !unit(3)->buff->get_stun());
  run(150);
  EXPECT_TRUE(unit(3)->buff->get_stun());
  auto life = [&] { return unit(2)->hp() + unit(3)->hp(); };
  int before = life();
  run(int(para(storm, "stunInternal")));
  EXPECT_LT(life(), before);
  kill(unit(1));
  before = life();
  run(20'000);
  EXPECT_EQ(life(), before);
}
