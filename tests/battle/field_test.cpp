/*
 * Plays battles from short records and checks the rules of the field: joining, costs, areas,
 * results and limits. begin() builds `ground`, run() and runToTheEnd() move its time, and kill()
 * and give() step in between. Many runs add up to a moment just before or after something is due,
 * so changing one shifts the later checks. Units without a team fight in team 2.
 */
#include "battle/fight.h"
#include "framework/data/object_util.h"
#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/model/team_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/core/random_source.h"

using Battlefield = Fight;

namespace {
const char* const PAIR = R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 500}])";
}

TEST_F(Battlefield, SeedsGiveTheSameBattleAtAnyFrameRate) {
  // A rate of 0 leaves the whole battle to runToTheEnd(); otherwise the main loop drives it at
  // that many frames a second. At 23, the quality is lowered, too.
  auto fight = [&](uint64_t seed, int rate) {
    begin(R"([{"team": 1, "ai_search": 2, "skill_1": 55, "type": 5023010},
              {"team": 1, "ai_search": 4, "skill_1": 107, "type": 2008010, "atk_dis": 270, "crit": 20, "teamPos": 4},
              {"ai": 4, "ai_search": 2, "skill_1": 9, "type": 1006010, "atk_dis": 260},
              {"ai": 2, "ai_search": 2, "skill_1": 26, "teamPos": 1, "deadBoom": 50}])",
          R"({"side": {"ap": 20}})", seed);
    ground->setAutoSkill(true);
    inside.reset();
    Game::getIns()->setting->quality = rate == 23 ? 1 : 3;
    // uniform() uses up numbers of the general random source between frames, so a battle that drew
    // from it would end differently.
    if (rate > 0) AppLayer::app()->LAYER_MAIN->addChild(ground);
    while (rate > 0 && !ground->stop) uniform(), Loop::step(1000.0 / rate);
    runToTheEnd();
    std::vector<double> outcome{double(ground->battleTime.passTime())};
    for (int mid = 101; mid <= 104; ++mid) outcome.insert(outcome.end(), {double(unit(mid)->hp()), unit(mid)->y});
    return outcome;
  };
  auto byHand = fight(5, 0);
  EXPECT_EQ(fight(5, 23), byHand);
  EXPECT_EQ(fight(5, 144), byHand);
  // Another seed must change the outcome, or the equal results above would prove little.
  EXPECT_NE(fight(6, 0), byHand);
}

TEST_F(Battlefield, AStageIsFoughtByTheKeepersTeam) {
  Master->level = 10;
  auto team = Master->teams.emplace_back(make<TeamVo>());
  for (int type : {1001020, 1006010}) {
    auto mon = Master->monsters.emplace_back(make<MonsterVo>(type));
    mon->buildByArea();
    // The id is set to the type, because the team lists its members by id.
    mon->id = type, mon->mode = 2, mon->level = 10;
    team->monsters.push_back(type);
  }
  begin(BattleCenter::assemble(Table::stage_info["0101"].level.get(1).battle), 1);
  EXPECT_EQ(ground->findMonsByTeam(1)[0]->curFaceto(), -1);
  EXPECT_EQ(runToTheEnd(), 1);
  EXPECT_EQ(ground->battleRecords.killMons, (std::map<int, int>{{1001010, 1}}));
  EXPECT_EQ(ground->side(1).getAliveNum(), 2);
}

TEST_F(Battlefield, BondBonusesApplyOnlyToThePlayersSide) {
  auto attacks = [&](int bonus) {
    Master->globalAdd.atk = bonus;
    begin(
        R"([{"mid": 1, "team": 1, "autoValue": true}, {"mid": 2, "autoValue": true}, {"mid": 3, "team": 3, "autoValue": true}])");
    std::vector<int> all;
    for (int mid : {1, 2, 3}) all.push_back(unit(mid)->monVo->atk);
    for (int team : {1, 2, 3}) all.push_back(ground->makeBattleMon(1001010, 1, team)->monVo->atk);
    all.push_back(unit(2)->vo->clone()->atk());
    return all;
  };
  auto own = attacks(0), with = attacks(50);
  // The list holds units 1 to 3, then new monsters for teams 1 to 3, then a clone of an enemy.
  // Team 1 is therefore at 0 and 3, and only there may the bonus appear.
  for (int at : {0, 3}) own[at] += 50;
  EXPECT_EQ(with, own);
}

TEST_F(Battlefield, UnitsJoinAccordingToFreePlacesTimesAndWaves) {
  begin(R"([{"mid": 1, "team": 1}, {"mid": 2, "joinTime": 30, "apRecovery": true}, {"mid": 3}, {"mid": 4},
            {"mid": 5, "apRecovery": true}, {"mid": 6, "countUnit": false}, {"mid": 7, "wave": 2, "joinPoint": "mon_3"}])",
        R"({"side": {"numMax": 2, "ap": 50}})");
  auto enemies = [&] {
    std::vector<int64_t> mids;
    for (auto mon : ground->findMonsByTeam(2)) mids.push_back(mon->mid());
    return mids;
  };
  // Units 3 and 4 take the two places, and unit 6 doesn't count towards them. Unit 5 waits for a
  // place, unit 2 for second 30 and unit 7 for wave 2.
  EXPECT_EQ(enemies(), (std::vector<int64_t>{3, 4, 6}));
  kill(unit(3));
  run(1100);
  EXPECT_EQ(enemies(), (std::vector<int64_t>{4, 6, 5}));
  EXPECT_GT(ground->vo->getTeam(2)->ap, 51);
  ground->vo->getTeam(2)->ap = 99;
  for (int mid : {4, 5, 6}) kill(unit(mid));
  // 1.1 + 30 seconds pass the `joinTime` of unit 2. Wave 2 waits for that unit, although the field
  // is empty of enemies until then.
  run(30'000);
  EXPECT_EQ(enemies(), (std::vector<int64_t>{2}));
  EXPECT_EQ(ground->vo->getTeam(2)->ap, 100) << "action points stop at the maximum";
  kill(unit(2));
  run(1750);
  EXPECT_EQ(enemies(), (std::vector<int64_t>{7}));
  // "mon_3" is the place of unit 3, even after its death.
  EXPECT_EQ(unit(7)->place(), unit(3)->place());
  EXPECT_EQ(endCount(), 0);
}

TEST_F(Battlefield, LargeUnitsStayFullyOnTheScreen) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 4, "setOScale": 2, "x": 450},
            {"mid": 2, "setOScale": 2, "joinPoint": "point_team2_wait1", "ai_search": 2},
            {"mid": 3, "setOScale": 2, "joinPoint": "point_team2_back2"}])");
  // Unit 4 is pushed from x 0, whereas the other two get their places from join points. The right
  // edge of each, x plus half the width, may pass the page by 1 at most.
  unit(4)->givePow(60, {0, unit(4)->y});
  run(2000);
  for (int mid : {2, 3, 4})
    EXPECT_LE(unit(mid)->x + unit(mid)->container->width() / 2, ground->page().width + 1) << mid;
}

TEST_F(Battlefield, TheFirstFulfilledRuleDecidesTheBattle) {
  const char* units = R"([{"mid": 1, "team": 1}, {"mid": 2, "team": 1, "protectTarget": true},
    {"mid": 3, "destroyTarget": true}, {"mid": 4, "destroyTarget": true}, {"mid": 5, "isObject": true, "joinTime": 99}])";
  struct Case {
    const char* rules;
    std::vector<int> deaths;
    int winner;
  } cases[] = {{"{}", {3, 4}, 1},
               {R"({"loseType": []})", {3, 4, 1, 2}, 2},
               {R"({"winType": [3]})", {3}, 1},
               {R"({"winType": [4]})", {3}, 0},
               {R"({"winType": [3], "loseType": [3]})", {3, 2}, 2},
               {R"({"loseType": [4]})", {2, 3, 4}, 1},
               {R"({"time": 2})", {3, 4}, 1},  // the time runs out as the result is announced: the win must count
               {R"({"time": 1})", {}, 2},
               {R"({"time": 1, "winType": [2]})", {}, 1}};
  for (auto& one : cases) {
    SCOPED_TRACE(one.rules);
    begin(units, one.rules);
    // A result comes about a second after the last death: not after 950 ms, but after 1050. Until
    // then, a defeat can still overtake a win: with `loseType` 3, unit 2 dies 500 ms after the
    // enemy's unit 3, and team 2 wins. Unit 5, an object due at 99 seconds, doesn't hold up the
    // win in the first case.
    for (int mid : one.deaths) run(500), kill(unit(mid));
    run(950);
    EXPECT_EQ(endCount(), 0);
    run(100);
    EXPECT_EQ(std::pair(ground->winnerTeam, endCount()), std::pair(one.winner, one.winner ? 1 : 0));
  }

  // If another enemy joins just after the last one has died, the player hasn't won yet. Here, the time then runs out,
  // and the player loses.
  begin(R"([{"mid": 1, "team": 1}, {"mid": 2}])", R"({"time": 2})");
  kill(unit(2));
  run(500);
  ground->addSummon(ground->makeBattleMon(1001010, 1));
  // This makes 1500 ms since the death, when the win would already have been announced without the
  // newcomer.
  run(1000);
  EXPECT_EQ(endCount(), 0);
  run(600);
  EXPECT_EQ(std::pair(ground->winnerTeam, endCount()), std::pair(2, 1));

  // Poison ends on time: five doses leave 10 hit points, and a sixth dose before the result would kill the winner.
  begin(PAIR);
  unit(1)->buff->buff_hps(-198, 5000);
  // Four doses fall within these 4500 ms and the fifth at 5000, which makes 5 * 198 = 990 of 1000
  // hit points.
  run(4500);
  kill(unit(2));
  run(1050);
  EXPECT_EQ(std::tuple(ground->winnerTeam, endCount(), lostHealth(1)), std::tuple(1, 1, 990));

  // If the goal is to hold out, the player has won when the time is up, even if a unit dies in the same frame.
  begin(PAIR, R"({"time": 1, "winType": [2]})");
  // Setting the hit points to 0 doesn't kill the unit yet. checkDead() does so at 1000 ms, just
  // when the time is up.
  unit(2)->monVo->hp = 0;
  Caller::delayCall(on<&BattleMon::checkDead>(unit(2)), 1000);
  run(1020);
  EXPECT_EQ(std::pair(ground->winnerTeam, endCount()), std::pair(1, 1));
}

TEST_F(Battlefield, NothingActsAfterTheEnd) {
  begin(PAIR);
  give(unit(1), 22).activity();
  // The battle ends during the show, before the skill takes effect, so the attack stays at 100.
  // The later resume() and kill() change nothing either: the hit points stay at 1000, and the end
  // is reported once.
  ground->escape();
  ground->resume();
  run(3000);
  kill(unit(1));
  EXPECT_EQ(std::tuple(ground->winnerTeam, endCount(), ground->paused), std::tuple(2, 1, true));
  EXPECT_EQ(std::pair(unit(1)->all_atk(), unit(1)->hp()), std::pair(100, 1000));
}

TEST_F(Battlefield, OnlyEnemiesWaitBeforeTheirFirstCast) {
  begin(R"([{"mid": 1, "team": 1, "skill_1": 22}, {"mid": 2, "skill_1": 22}])");
  EXPECT_TRUE(unit(1)->skills()[0]->cder.cooldown());
  // The enemy's first cast becomes possible between 1900 and 2100 ms.
  run(1900);
  EXPECT_FALSE(unit(2)->skills()[0]->cder.cooldown());
  run(200);
  EXPECT_TRUE(unit(2)->skills()[0]->cder.cooldown());
}

TEST_F(Battlefield, CastsPlayInTurnAndStopTheBattleClock) {
  begin(PAIR);
  run(500);
  int before = ground->battleTime.passTime();
  give(unit(1), 22).activity();
  give(unit(2), 23).activity();
  // During a show, neither battlePauseHandler() nor resume() may set the battle going, or its
  // clock would move before both casts have played.
  EXPECT_FALSE(ground->battlePauseHandler());
  ground->resume();
  EXPECT_TRUE(ground->paused);
  runThroughTheShow();
  EXPECT_EQ(ground->battleTime.passTime(), before);
  EXPECT_GT(unit(1)->all_atk(), 100);
  EXPECT_GT(unit(2)->all_defdama(), 0);
}

TEST_F(Battlefield, CastsAndOrdersCostActionPoints) {
  begin(PAIR);
  auto own = unit(1);
  auto& skill = give(own, 22);
  // `ap` refers to the team's own points, so it follows each cost below. One point is missing for
  // the skill; reducing the cost by 1 makes it fit exactly and leaves 0.
  int& ap = own->teamVo->ap = skill.cost() - 1;
  own->monVo->ai_search = 2;
  EXPECT_FALSE(ground->useSkill(skill));
  skill.costReduce = 1;
  EXPECT_TRUE(ground->useSkill(skill));
  EXPECT_EQ(ap, 0);
  EXPECT_FALSE(ground->beginOrder(own));

  ap = own->monVo->apCost;
  own->monVo->moveImmune = true;
  EXPECT_FALSE(ground->beginOrder(own));
  own->monVo->moveImmune = false;
  ASSERT_TRUE(ground->beginOrder(own));
  // Starting and cancelling an order costs nothing, since the same points are enough to start
  // again. orderMove() takes them.
  ground->cancelOrder();
  ASSERT_TRUE(ground->beginOrder(own));
  run(3000);
  EXPECT_TRUE(ground->paused);  // the effect is over, but the card is still held
  ground->orderMove({60, 0});
  EXPECT_EQ(std::pair(ap, ground->paused), std::pair(0, false));
  EXPECT_EQ(own->targetPoint, (Point{60, 540}));
  kill(own);
  EXPECT_FALSE(ground->curSelectMon);
}

TEST_F(Battlefield, AreasAffectTheirSideAtIntervalsExceptInPauses) {
  begin(R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 200}, {"mid": 3, "x": 300}])", R"({"battleField": {
    "fieldMode": true, "mapAreas": [{"type": "block"},
    {"type": "hp", "x": 100, "y": 500, "w": 200, "h": 200, "para": {"interval": 1000, "hp": -0.01, "percentMode": true, "realAtk": true}},
    {"type": "movespd", "x": 0, "y": 500, "w": 250, "h": 200, "para": {"interval": 500, "time": 500, "speed": -1.5, "team": 2}}]}})");
  // 1300 + 100 ms of battle time give two doses of 1% of 1000, hence 980. Unit 3 is just outside
  // the first area, which ends at 100 + 200. The slowdown spares team 1, and repeating it every
  // 500 ms doesn't add up: 2 - 1.5 = 0.5.
  run(1300);
  pauseFor(5000);
  run(100);
  EXPECT_EQ(std::tuple(unit(1)->hp(), unit(2)->hp(), unit(3)->hp()), std::tuple(980, 980, 1000));
  EXPECT_EQ(std::pair(unit(1)->all_movespd(), unit(2)->all_movespd()), std::pair(2.0, 0.5));
}

TEST_F(Battlefield, AlliedSidesKeepSeparateLimitsPointsAndWaves) {
  // The wave is the last digit of the mid, so only unit 12 belongs to wave 2.
  auto side = [](int team, const char* more, std::initializer_list<int> mids) {
    Value::List mons;
    for (int mid : mids)
      mons.push_back(Value::object({{"mid", mid},
                                    {"team", team},
                                    {"type", 1001010},
                                    {"mode", 2},
                                    {"hp", 1000},
                                    {"ai_search", 0},
                                    {"skill_1", 0},
                                    {"skill_2", 0},
                                    {"wave", mid % 10}}));
    return ObjectUtil::combineObject({Value::object({{"team", team}, {"mons", mons}}), Value::parse(more)});
  };
  auto battle = make<BattleVo>();
  battle->buildByObject(Value::object(
      {{"battleField", Value::object({{"fieldMode", true}})},
       {"teams", Value::List{side(2, R"({"numMax": 1})", {11, 21, 12}), side(2, R"({"numMax": 2})", {31, 41, 51}),
                             side(1, R"({"numMax": 3, "ap": 9})", {61, 71, 81}),
                             side(1, R"({"numMax": 1, "ap": 5})", {91, 101})}}}));
  begin(battle, 1);
  auto fighting = [&](int team) {
    std::set<int64_t> mids;
    for (auto mon : ground->findMonsByTeam(team)) mids.insert(mon->mid());
    return mids;
  };
  EXPECT_EQ(fighting(2), (std::set<int64_t>{11, 31, 41}));
  EXPECT_EQ(fighting(1), (std::set<int64_t>{61, 71, 81, 91}));
  // Units 21, 12 and 51 wait, counted over both sides of team 2. side(1) is the side with one
  // place: unit 91 is on the field and 101 waits, and both count as alive.
  EXPECT_EQ(std::pair(ground->waitingNum(2), ground->side(1).getAliveNum()), std::pair(3, 2));

  auto& skill = give(unit(61), 22);
  EXPECT_TRUE(ground->useSkill(skill));
  runThroughTheShow();
  EXPECT_EQ(ground->side(1).vo->ap, 5) << "a skill of an allied side costs this side nothing";
  EXPECT_EQ(unit(61)->teamVo->ap, 9 - skill.cost());

  kill(unit(91));
  kill(unit(11));
  run(1100);
  EXPECT_EQ(fighting(1), (std::set<int64_t>{61, 71, 81, 101}));
  // Unit 12 may enter once its own side has nobody left of wave 1, though 31 and 41 of the allied
  // side still fight in theirs.
  kill(unit(21));
  run(2000);
  EXPECT_EQ(fighting(2), (std::set<int64_t>{12, 31, 41}));
}

TEST_F(Battlefield, ScriptsIgnoreTheKeepersMonstersWithTheSameId) {
  begin(R"([{"mid": 7, "team": 1, "from": "master"}, {"mid": 8, "team": 1}, {"mid": 2}, {"mid": 7, "joinTime": 999}])",
        R"({"triggers": [{"id": "1", "type": "monDead", "para": {"mid": 7},
                          "effects": [{"type": "unlockWave", "para": {"team": 2, "wave": 5}}]},
                         {"id": "2", "type": "time", "para": {"time": 1},
                          "effects": [{"type": "monJoin", "para": {"mid": 7}}]}]})");
  // The keeper's unit 7 dies first and must not fire the trigger meant for the enemy with the same
  // mid.
  kill(ground->findMonsByTeam(1)[0]);
  EXPECT_FALSE(ground->vo->getTeam(2)->waveUnlock[5]);
  // After 1 second, the script brings in the enemy unit 7, well before its `joinTime` of 999.
  run(3200);
  ASSERT_EQ(ground->findMonsByTeam(2).size(), 2);
  kill(unit(7));
  EXPECT_TRUE(ground->vo->getTeam(2)->waveUnlock[5]);
}

TEST_F(Battlefield, HugeNumbersInRecordsDontOverflow) {
  // 3000000000 and the doubled hit points of 4000000000 exceed the int limit of 2147483647.
  // Wrapped around, they would turn negative: the time would be up at once, and the spawners
  // wouldn't wait between their units.
  begin(R"([{"mid": 1, "team": 1}, {"mid": 2, "hp": 2000000000, "controller": [
             {"type": "monMaker", "para": {"interval": 3000000000, "monType": 1001010, "team": 2}}]}])",
        R"({"time": 3000000000, "scaleHp": 2, "controller": [
             {"type": "monMaker", "para": {"interval": 3000000000, "monType": 1001010, "team": 3, "point": "point_team2_wait1"}}]})");
  run(3000);
  EXPECT_FALSE(ground->stop);
  EXPECT_GT(unit(2)->hp(), 2'000'000'000);
  EXPECT_EQ(ground->findMonsByTeam(2).size(), 1);
  EXPECT_EQ(ground->findMonsByTeam(3).size(), 1)
      << "the controller of the battle itself acts without waiting for its first interval";
}

TEST_F(Battlefield, ScriptsWithoutWaitsCantBlockOrFloodTheBattle) {
  begin(R"([{"mid": 1, "team": 1}, {"mid": 2, "skill_1": 22, "controller": [
             {"type": "skill", "para": {"skill": [1], "times": []}},
             {"type": "monMaker", "para": {"monType": 1001010, "team": 2, "mode": 2}}]}])",
        R"({"time": 10})");
  // Neither the empty `times` nor the lack of an `interval` may stall the loop: the 10 seconds
  // still run out, and team 2 wins. The number of monsters stays limited, although the spawner has
  // no wait.
  EXPECT_EQ(runToTheEnd(60'000), 2);
  EXPECT_LE(ground->monsters.size(), 100);
}
