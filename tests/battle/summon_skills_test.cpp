/*
 * Casts summoning skills by number in small battles described as JSON, then checks the units they
 * leave behind, how long these last and what becomes of both sides. The fixture tells summoned
 * units from scripted ones by id, so scripted ids have to stay at 100 or below. Expected amounts
 * are read with para() from the skill itself, and the order of casts, deaths and waits is part of
 * what is tested.
 */
#include "battle/fight.h"
#include "game/model/monster_vo.h"
#include "runtime/core/lists.h"

namespace {
const char* const SUMMONER_AND_TARGET =
    R"([{"mid": 1, "team": 1, "x": 200}, {"mid": 2, "x": 400, "moveImmune": true, "hp": 90000}])";

class SummonSkills : public Fight {
 protected:
  Mons summons() const {  // those that are alive
    return only(ground->monsters, [](BattleMon* one) { return one->mid() > 100; });
  }
  static int lostHealth(const BattleMon* mon) { return mon->monVo->hpMax - mon->hp(); }
};
}  // namespace

TEST_F(SummonSkills, CopiesShareHitPointsAndKeepTheirSideAlive) {
  begin(SUMMONER_AND_TARGET);
  wound(unit(1), 600);
  // The wound leaves 400 of the default 1000 hit points, and the skill's share is taken from these
  // 400. With a share of 0.5, caster and image would both have 200 of 200.
  int each = int(400 * para(cast(unit(1), 13), "hp"));
  ASSERT_EQ(summons().size(), 1u);
  auto image = summons()[0];
  for (auto one : {unit(1), image}) EXPECT_EQ(std::pair(one->hp(), one->monVo->hpMax), std::pair(each, each));
  EXPECT_EQ(image->curFaceto(), -unit(1)->curFaceto());
  EXPECT_EQ(ground->side(1).numOnStage, 1);

  // This leaves the caster 1 hit point. A share below 1 would be cut to 0, but the copy must still
  // get 1.
  wound(unit(1), each - 1);
  cast(unit(1), 3);
  EXPECT_EQ(summons().back()->monVo->hpMax, 1);
  run(1000);
  EXPECT_EQ(unit(1)->container->colour(), ColourTransform{});  // without a cast show, the caster keeps its colour

  kill(unit(1));
  // While summoned units live, their side isn't beaten, although numOnStage doesn't count them.
  // Side 2 wins once they are dead.
  EXPECT_EQ(runToTheEnd(2000), 0);
  for (auto one : summons()) kill(one);
  EXPECT_EQ(runToTheEnd(2000), 2);
}

TEST_F(SummonSkills, RevivesTheLastFallenAllyUpToThreeTimes) {
  begin(R"([{"mid": 1, "team": 1, "teamPos": 1, "x": 300}, {"mid": 2, "team": 1, "teamPos": 2, "hp": 500},
            {"mid": 3, "team": 1, "teamPos": 3}, {"mid": 4, "team": 1, "teamPos": 4, "summonUnit": true}, {"mid": 5}])");
  auto& wonder = give(unit(1), 101);
  wonder.startShow = false;
  // Uses the skill, and returns the id of the unit that came back. Returns 0 if none did; the cost is then refunded.
  auto returning = [&]() -> int64_t {
    int ap = unit(1)->teamVo->ap;
    size_t before = ground->monsters.size();
    wonder.activity();
    bool came = ground->monsters.size() > before;
    // activity() is called directly and takes no points itself, so ap stays the same after a
    // success and rises by the cost after a refund.
    EXPECT_EQ(unit(1)->teamVo->ap - ap, came ? 0 : wonder.cost());
    return came ? ground->monsters.back()->mid() : 0;
  };
  // Unit 4 falls last, but as a summoned unit it is passed over, so 2 returns before 3.
  for (int mid : {3, 2, 4}) kill(unit(mid));
  EXPECT_EQ(returning(), 2);
  EXPECT_EQ(unit(2)->monVo->hpMax, int(500 * para(wonder, "hp")));
  EXPECT_EQ(returning(), 3);
  // Nobody is left to revive. This attempt doesn't use up one of the three revivals, as the next
  // call shows.
  EXPECT_EQ(returning(), 0);
  kill(unit(3));
  EXPECT_EQ(returning(), 3);
  kill(unit(2));
  EXPECT_EQ(returning(), 0);
}

TEST_F(SummonSkills, DucklingsHatchOnlyFromHitsAfterTheCast) {
  begin(R"([{"mid": 1, "team": 1, "x": 100, "type": 1006010}, {"mid": 2, "x": 400, "hp": 90000}])");
  // This shot leaves before the cast and lands after it, so it does damage but hatches nothing.
  unit(1)->onAttack(unit(2));
  auto& eggs = cast(unit(1), 85);
  run(4000);
  EXPECT_GT(lostHealth(unit(2)), 0);
  EXPECT_TRUE(summons().empty());
  // With a num of 3, three hits leave the skill active, and the fourth ends it with three summons
  // in total.
  for (int i = 0; i < para(eggs, "num"); ++i) unit(2)->beAttack(*unit(1));
  EXPECT_FALSE(unit(1)->skilling.empty());
  unit(2)->beAttack(*unit(1));
  EXPECT_TRUE(unit(1)->skilling.empty());
  EXPECT_EQ(summons().size(), para(eggs, "num"));
}

TEST_F(SummonSkills, TurretsCollapseAfterTheirShotsAndOutlastTheirBuilder) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 400}, {"mid": 3, "x": 450}, {"mid": 4, "x": 550}])");
  auto& towers = cast(unit(1), 94);
  kill(unit(1));
  run(1500);
  ASSERT_EQ(summons().size(), 2u);
  auto turret = summons()[0];
  // A hit on unit 2 also hurts unit 3, which is 50 away, but not unit 4, which is 150 away.
  for (int i = 0; i < para(towers, "num"); ++i) {
    EXPECT_FALSE(turret->dead());
    int before = unit(3)->hp();
    unit(2)->beAttack(*turret);
    EXPECT_LT(unit(3)->hp(), before);
  }
  EXPECT_TRUE(turret->dead());
  EXPECT_EQ(summons().size(), 1u);
  EXPECT_EQ(lostHealth(unit(4)), 0);
}

TEST_F(SummonSkills, ThePlagueReleasesItsCasterWithOrWithoutEnemies) {
  begin(SUMMONER_AND_TARGET, R"({"winType": [2]})");
  auto& plague = cast(unit(1), 105);
  run(2000);
  ASSERT_EQ(summons().size(), para(plague, "minNum") + 1);
  EXPECT_TRUE(unit(1)->attackable);
  summons()[0]->moveTo(380, 600);
  kill(summons()[0]);
  EXPECT_EQ(unit(2)->all_atk(), 100 + int(100 * para(plague, "atk")));

  kill(unit(2));
  plague.activity();
  EXPECT_FALSE(unit(1)->attackable);
  run(400);
  EXPECT_TRUE(unit(1)->attackable);
}

TEST_F(SummonSkills, EggsHatchByBattleTimeUnlessDestroyed) {
  begin(SUMMONER_AND_TARGET);
  auto& laying = cast(unit(2), 48);
  run(1000);
  auto eggs = summons();
  ASSERT_EQ(eggs.size(), para(laying, "num"));
  kill(eggs[0]);
  pauseFor(20'000);
  // With the first 1000 ms, this makes exactly growTime since the cast. The pause must not count,
  // and hatching may take up to 1200 ms more.
  run(int(para(laying, "growTime")) - 1000);
  EXPECT_FALSE(eggs[1]->dead());
  run(1200);
  EXPECT_EQ(summons().size(), eggs.size() - 1);
  for (auto young : summons()) EXPECT_TRUE(young->vo->mode == 1 && young->hp() == para(laying, "hp"));
}

TEST_F(SummonSkills, ACurseLastsAsLongAsItsTotem) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 300, "buffImmune": true}, {"mid": 3, "x": 500}])");
  auto victim = unit(3);
  victim->monVo->from = BattleMonVo::FROM_MASTER;  // scripts can't refer to a keeper's monster by its id
  auto& curse = cast(unit(1), 52);
  run(5500);
  EXPECT_TRUE(victim->buff->get_stun());
  ASSERT_EQ(summons().size(), 1u);
  kill(summons()[0]);
  // The damage is totalled 2500 ms after the totem's death, so a curse that went on without it
  // would show up here.
  run(2500);
  EXPECT_FALSE(victim->buff->get_stun());
  EXPECT_EQ(lostHealth(victim), 5 * para(curse, "damage"));
}

TEST_F(SummonSkills, RedLineLeavesBatsAndRevivesItsCasterOnce) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 300, "hp": 5}, {"mid": 3, "x": 500, "hp": 90000},
            {"mid": 4, "x": 400, "y": 700, "isObject": true}])");
  cast(unit(1), 79);
  run(600);
  EXPECT_TRUE(unit(2)->dead() && lostHealth(unit(3)) > 0 && lostHealth(unit(4)) == 0);
  ASSERT_EQ(summons().size(), 1u);
  // The bat is removed first, so the one summon found after the caster's death is the revived
  // caster, with half of the default 1000 hit points.
  kill(summons()[0]);
  kill(unit(1));
  ASSERT_EQ(summons().size(), 1u);
  EXPECT_EQ(summons()[0]->hp(), 500);
  kill(summons()[0]);
  EXPECT_TRUE(summons().empty());
}

TEST_F(SummonSkills, PlanesWaitUntilAnOrderDuringTheirCastEnds) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 4, "team": 1, "x": 80}, {"mid": 2, "x": 400, "hp": 90000}])",
        R"({"side": {"ap": 20}})");
  give(unit(1), 92).activity();
  ASSERT_TRUE(ground->beginOrder(unit(4)));
  run(3000);
  for (auto fighter : ground->findMonsByTeam(1)) fighter->monVo->ai_search = 0;
  ground->cancelOrder();
  run(5000);
  EXPECT_GT(lostHealth(unit(2)), 0) << "the bombs hit the enemy";
}
