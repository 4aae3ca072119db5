/*
 * Puts a few units on the field and checks how they choose targets, deal and take damage, carry
 * buffs and get their own values back. The expected numbers build on the defaults of 1000 hit
 * points and 100 attack. Most tests act on a unit directly, let battle time pass with run() and
 * then compare its state.
 */
#include "battle/fight.h"
#include "battle/unit/bullet_view.h"
#include "monsters/movement/base_move.h"

using Unit = Fight;

TEST_F(Unit, AutoSkillAppliesToEightPositionsAndGuests) {
  // Position 8 is the last one that auto skill covers, and 9 the first that it leaves out.
  begin(R"([{"mid": 1, "team": 1, "teamPos": 8}, {"mid": 2, "team": 1, "teamPos": 9},
            {"mid": 99001, "team": 1, "teamPos": 9}, {"mid": 3}])");
  ground->setAutoSkill(true);
  EXPECT_EQ(unit(1)->monVo->ai, 1);
  EXPECT_EQ(unit(2)->monVo->ai, 0);
  EXPECT_EQ(unit(99001)->monVo->ai, 1) << "guests are included at any position";
}

TEST_F(Unit, ChoosesTargetsByItsSearchMode) {
  // Unit 1 reaches from 100 to 300, and unit 2 stands at 200. Mode 2 prefers this nearer unit to
  // the stronger one at 250, while mode 3 picks the stronger. In mode 2, a unit with autoTarget
  // off is passed over even at 110.
  struct Case {
    const char *own, *others;
    int chosen;
  } cases[] = {{R"("ai_search": 2)", R"({"mid": 3, "x": 250, "atk": 200})", 2},
               {R"("ai_search": 3)", R"({"mid": 3, "x": 250, "atk": 200})", 3},
               {R"("ai_search": 3)", R"({"mid": 3, "x": 250, "atk": 200}, {"mid": 4, "x": 220})", 4},
               {R"("ai_search": 2)", R"({"mid": 3, "x": 110, "autoTarget": false})", 2},
               {R"("attackArea": "nowhere")", R"({"mid": 3, "x": 400, "autoTarget": false})", 3}};
  for (auto& one : cases) {
    begin(std::string(R"([{"mid": 1, "team": 1, "x": 100, "atk_dis": 200, )") + one.own +
          R"(}, {"mid": 2, "x": 200}, )" + one.others + "]");
    EXPECT_EQ(unit(1)->findEnemy(), unit(one.chosen)) << one.own << one.others;
  }
}

TEST_F(Unit, AttacksAnImmovableEnemyThatBlocksItsDestination) {
  struct Case {
    const char* inTheWay;
    double goal;
    bool meant;
  } cases[] = {{R"("team": 2)", 330, true}, {R"("team": 2)", 360, false}, {R"("team": 1)", 330, false}};
  // The immovable unit stands at 300. It blocks a goal 30 behind it but not one 60 behind it, and
  // an ally in the same place is no target.
  for (auto& one : cases) {
    begin(std::string(R"([{"mid": 1, "team": 1, "x": 100, "ai_search": 2}, {"mid": 3, "x": 270, "y": 640},
                          {"mid": 2, "x": 300, "moveImmune": true, )") +
          one.inTheWay + "}]");
    unit(1)->targetPoint = {one.goal, 610};
    run(2000);
    EXPECT_EQ(unit(1)->targetMon, one.meant ? unit(2) : nullptr) << one.inTheWay << ", " << one.goal;
  }
}

TEST_F(Unit, AttacksTriggerThornsAndLifeSteal) {
  begin(R"([{"mid": 1, "team": 1, "x": 100, "atkVim": 50}, {"mid": 2, "x": 160, "thorns": 10}])");
  // Makes room for the healing. A hit of 100 then gives 500 - 10 from thorns + 50 from life steal
  // = 540.
  wound(unit(1), 500);
  int damage = unit(2)->beAttack(*unit(1));
  EXPECT_NEAR(damage, 100, 20);
  EXPECT_EQ(unit(2)->hp(), 1000 - damage);
  EXPECT_EQ(unit(1)->hp(), 500 - damage / 10 + damage / 2);
}

TEST_F(Unit, BulletsKeepTheirInitialAttackAndStopInPauses) {
  begin(R"([{"mid": 1, "team": 1, "x": 100, "type": 1006010}, {"mid": 2, "x": 500}])");
  // The extra 400 attack lasts 20 ms and is over before the bullet lands. A normal hit of about
  // 100 would leave far more than 650 hit points, so the bullet must carry the attack it was fired
  // with.
  unit(1)->buff->buff_atk(400, 20);
  unit(1)->onAttack(unit(2));
  ground->pause();
  run(5000);
  EXPECT_EQ(unit(2)->hp(), 1000);
  ground->resume();
  run(3000);
  EXPECT_LT(unit(2)->hp(), 650);
  EXPECT_TRUE(ground->bullets.empty());
}

TEST_F(Unit, DyingUnitsExplodeInAChainReaction) {
  begin(R"([{"mid": 1, "x": 100, "deadBoom": 5000}, {"mid": 2, "team": 1, "x": 249, "deadBoom": 5000},
            {"mid": 3, "x": 398}, {"mid": 4, "x": 399}, {"mid": 5, "team": 1, "x": 250, "y": 700}])");
  // No time passes before the next check, so the whole chain runs inside this call. Unit 1 reaches
  // 2 at a distance of 149, and 2 reaches 3 at 149, but 4 is 150 away from 2 and survives.
  kill(unit(1));
  EXPECT_EQ(ground->monsters, (Mons{unit(4), unit(5)}));
  EXPECT_EQ(ground->side(2).numOnStage, 1);
  run(3000);
  EXPECT_FALSE(unit(2)->parent());
}

TEST_F(Unit, NewBuffsReplaceOldOnesButNeverShortenStuns) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 500, "buffImmune": true}])");
  for (auto mon : ground->monsters) {
    mon->buff->buff_atk(50, 10'000);
    mon->buff->buff_atk(5, 1000);
    mon->buff->buff_stun(2000);
    mon->buff->buff_stun(500);
    mon->buff->buff_hps(-10, 2500);
  }
  auto state = [&](int mid) { return std::tuple(unit(mid)->all_atk(), unit(mid)->buff->get_stun(), unit(mid)->hp()); };
  run(900);
  // The pause must not use up the buffs: after 900 ms of battle time, the +5 has 100 ms left and
  // the stun 1100 ms.
  pauseFor(5000);
  EXPECT_EQ(state(1), std::tuple(105, true, 990));
  EXPECT_EQ(state(2), std::tuple(100, false, 1000));
  // The first attack buff would have lasted 10000 ms, but it doesn't come back when the one that
  // replaced it ends. The drain has struck three times in its 2500 ms.
  run(5000);
  EXPECT_EQ(state(1), std::tuple(100, false, 970));
}

TEST_F(Unit, CanWalkAgainWhenTheLastHoldingEffectEnds) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 500}])");
  auto& buff = *unit(1)->buff;
  buff.addBuffMov("mov.BuffStone", "stone", 500, {.stopMove = true});
  buff.addBuffMov("mov.BuffStun", "stun", 9000, {.stopMove = true});
  // The stone effect is over after 500 ms, but the stun still holds the unit.
  run(1000);
  EXPECT_TRUE(unit(1)->leg->lockPause);
  buff.stop_stun();
  EXPECT_FALSE(unit(1)->leg->lockPause);
}

TEST_F(Unit, RestoresItsValuesInWhateverOrderSkillsEnd) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 500}])");
  auto& figures = *unit(1)->monVo;
  auto& changes = unit(1)->changes;
  double powdef = figures.powdef;
  const Object *first = unit(1), *second = unit(2);
  // A second value from the same owner replaces its first, so three POWDEF changes of 100 add up
  // to 200. Reach isn't summed: after the first owner is dropped, the 220 of the second applies,
  // and then the unit's own 80.
  for (auto [by, reach] : {std::pair(first, 550), {first, 500}, {second, 220}}) {
    changes.set(by, Trait::REACH, reach);
    changes.set(by, Trait::POWDEF, 100);
    changes.set(by, Trait::ATTACKABLE, false);
  }
  EXPECT_EQ(figures.powdef, powdef + 200);
  changes.drop(first);
  EXPECT_EQ(std::tuple(figures.atk_dis, figures.powdef, unit(1)->attackable), std::tuple(220, powdef + 100, false));
  changes.drop(second);
  EXPECT_EQ(std::tuple(figures.atk_dis, figures.powdef, unit(1)->attackable), std::tuple(80, powdef, true));
}
