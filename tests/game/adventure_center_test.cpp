/*
 * Tests the centers for stages, bosses, arena, expeditions, leaderboards and mini games against a
 * local server. The usual path is a call to a center, then waitForReplies(), then a look at
 * outcome() or at the keeper's state in Master. Values that a request changes are therefore noted
 * before the call. clock() lets game time pass, and failNext() makes the server refuse or hold the
 * next request of one kind.
 */
#include "framework/device/mobi_tools.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/adventure/explore_center.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/adventure/rank_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/boss_vo.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/pve_chara_data_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/model/qel_calendar.h"
#include "game/model/rank_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/model/team_vo.h"
#include "game/net/net_center.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/time/date.h"
#include "support/loopback_server.h"
#include "support/session.h"

using Adventure = Session;

TEST_F(Adventure, PassingAStageUnlocksLevelsBeforeApplyingLocks) {
  auto stages = StageCenter::getIns();
  int ti = Master->ti, stars = stages->countStars();
  // Stage 0210 is in both lists. It is unlocked first and locked afterwards, so it ends up locked.
  EXPECT_TRUE(stages->passLocalStage("0204", 1, 6, Value::List{"0205", "0210"}, Value::List{"0210", "0101"}));
  EXPECT_TRUE(stages->isStageUnlock("0204", 2) && stages->isStageUnlock("0205"));
  EXPECT_FALSE(stages->isStageUnlock("0210") || stages->isStageUnlock("0101"));
  EXPECT_TRUE(stages->isStagePass("0101")) << "locking a stage doesn't remove its stars";

  // The result tells whether the level was passed for the first time. A repeat gives false but
  // still costs 6, hence the total of 12.
  EXPECT_FALSE(stages->passLocalStage("0204", 1, 6));
  EXPECT_TRUE(stages->passLocalStage("0204", 3, 0));
  // This level gives no star, so the two new stars come from levels 1 and 3.
  EXPECT_FALSE(stages->passLocalStage("0204", 7, 0));
  EXPECT_EQ(Master->ti, ti - 12);
  EXPECT_EQ(stages->countStars(), stars + 2);
  // Neither an empty id nor a stage that is already open counts as unlocked by the call.
  EXPECT_FALSE(stages->unlockStage("") || stages->unlockStage("0205"));
}

TEST_F(Adventure, BattleResultsContainTheCostAndAnUngrantedReward) {
  // Keeps what the callback receives, because it is called only when the server's reply arrives.
  struct Result : Object {
    void take(const Ref<RewardResultVo>& brought, int ti, const Value& locked, const Value& monsterExp) {
      reward = brought;
      costTi = ti;
      lockStage = locked;
      exps = monsterExp;
    }
    Ref<RewardResultVo> reward;
    int costTi = 0;
    Value lockStage, exps;
  };
  auto stages = StageCenter::getIns();
  auto fighter = TeamCenter::getIns()->getFightStackMonsters().at(0);
  stages->startStage("m103", 1, done());
  waitForReplies();
  ASSERT_EQ(outcome(), "done");
  clock(10);
  int ti = Master->ti, money = Master->money;
  auto result = make<Result>();
  auto at = Value::object({{"stageId", "m103"}, {"stageLevel", "1"}});
  stages->finishStageBattle(
      Value::object({{"battlePosition", at}, {"win", true}, {"battleMonIds", Value::List{fighter->id}}}),
      on<&Result::take>(result.get()));
  waitForReplies();
  ASSERT_TRUE(result->reward);
  EXPECT_GT(result->reward->money, 0);
  // The reward is only reported here and not yet added to the keeper's money. The cost, in
  // contrast, has already been taken.
  EXPECT_EQ(Master->money, money);
  EXPECT_GT(result->costTi, 0);
  EXPECT_EQ(Master->ti, ti - result->costTi);
  // The reply must contain an empty list of stages to lock, which is different from having no
  // list.
  EXPECT_TRUE(result->lockStage.list().empty() && !result->lockStage.none());
  // The ids of monsters are 64 bits wide, so the value is read with big().
  EXPECT_EQ(result->exps[0]["monsterId"].big(), fighter->id);
}

TEST_F(Adventure, BossesAreAnnouncedInTimeAndKeptAfterErrors) {
  auto bosses = BossCenter::getIns();
  bosses->firstGetBossList();
  Tour::wait(1100);
  ASSERT_FALSE(bosses->bossData.empty());
  auto boss = bosses->bossData.front();
  EXPECT_EQ(boss->status, 1);
  EXPECT_FALSE(boss->preNoticed) << "no announcement is due for a boss that has already appeared";

  server().failNext("worldBossService/queryCurrentBoss", LocalServer::REFUSED);
  bosses->getBossList(done());
  // Stops one second before the boss ends. The refused request still calls done and leaves the old
  // list, with the very same boss object, in place.
  clock(boss->endTime - TimeCenter::timestamp() - 1);
  EXPECT_EQ(outcome(), "done");
  EXPECT_EQ(bosses->bossData.front(), boss);
  bosses->getBossList(done());
  waitForReplies();
  // A successful request may bring new objects, so the boss is fetched again before its fields are
  // checked.
  boss = bosses->bossData.front();
  clock(1);
  EXPECT_FALSE(boss->noticed) << "the boss ended too soon for a notice";
  EXPECT_EQ(boss->status, 2) << "the boss has ended, or the notice of its appearance would stay";

  server().failNext("worldBossService/queryCurrentBoss", LocalServer::REFUSED);
  // leftTomorrowSecond() takes and returns milliseconds despite its name, hence both conversions.
  // One more second puts the clock just past midnight.
  clock(QelCalendar::leftTomorrowSecond(TimeCenter::timestamp() * 1000) / 1000 + 1);
  Tour::wait(2000);
  // The daily request was refused, so yesterday's bosses are still listed.
  EXPECT_LT(bosses->bossData.front()->startTime, boss->endTime);
  server().failNext("worldBossService/queryCurrentBoss", LocalServer::HELD);
  Tour::wait(60000);
  // The test itself sent no request here. The center has asked again within the minute, and the
  // server is holding that request.
  EXPECT_TRUE(server().holding());
  EXPECT_TRUE(MobiTools::getIns()->onBackTempEnable) << "this is a background request, so it must not block the player";
  server().release();
  Tour::wait(100);
  EXPECT_GT(bosses->bossData.front()->startTime, boss->endTime) << "a new day brings a new list of bosses";
}

TEST_F(Adventure, NextBossAppearsDespiteADifferentTimeZone) {
  const char* before = std::getenv("TZ");
  // Copies the text, because setenv() may make the pointer from getenv() invalid.
  std::string zone = before ? before : "";
  // Puts the device's time zone three hours east of the server's, which is already running.
  setenv("TZ", ("EAST" + std::to_string(zoneOffsetMinutes(nowMs()) / 60 - 3)).c_str(), 1);
  // Makes the C library use the new zone. In TZ, positive hours lie west of UTC, so three hours
  // further east means subtracting 3: a device on UTC gets "EAST-3", which is UTC+3.
  tzset();
  auto bosses = BossCenter::getIns();
  bosses->firstGetBossList();
  waitForReplies();
  auto end = bosses->bossData.front()->endTime;
  while (TimeCenter::timestamp() < end + 7200) clock(600);
  EXPECT_GT(bosses->bossData.front()->startTime, end);
  // The environment belongs to the whole process, so later tests would run in the wrong zone. A
  // variable that wasn't set before is removed, not set to an empty text.
  before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
  tzset();
}

TEST_F(Adventure, ArenaBotsAreAsCloseAsPossibleInPower) {
  auto arena = PveCenter::getIns();
  arena->getPveInfo({});
  waitForReplies();
  auto area = arena->getPveAreaInfoByCity(1);
  // Keeps the real table, which met() overwrites, so that it can be put back at the end.
  auto tableOfBots = Table::pve_bot;
  // Fills the table with bots, whose powers are these shares of the keeper's power. Returns the powers of the bots that
  // were opponents in 60 matches, in percent of the keeper's power.
  auto met = [&](std::vector<double> shares) {
    int own = TeamCenter::getIns()->getTeamZdl("pve_llts");
    Value::List bots;
    for (double share : shares)
      bots.push_back(Value::object({{"zdl", int(own * share)}, {"botType", area->intoTable()["botType"]}}));
    Table::pve_bot.fill(bots);
    std::set<int> percents;
    // Opponents are drawn at random. With at most three candidates in the cases below, 60 draws
    // make it very unlikely that one of them is missed.
    for (int match = 0; match < 60; ++match)
      if (auto bot = arena->getBotVo(*area))
        percents.insert(int(std::lround(100.0 * bot->pveBattleData->pveZdl / own)));
    return percents;
  };
  // Bots within 30 percent of the keeper's power are preferred, so 69 and 131 drop out by a single
  // percent.
  EXPECT_EQ(met({1.31, 0.69, 1.29, 0.71}), (std::set{71, 129}));
  // If no bot is that close, the search widens until it finds one. It stops at 50 and doesn't go
  // on to 10.
  EXPECT_EQ(met({0.5, 0.1}), (std::set{50}));
  // The widened search can take in several bots at once, but the farthest, at 500 percent, is
  // still left out.
  EXPECT_EQ(met({5, 4, 3, 2}), (std::set{200, 300, 400}));
  EXPECT_TRUE(met({}).empty());
  Table::pve_bot = tableOfBots;
}

TEST_F(Adventure, OpponentsWithoutUsableMonstersAreReplacedByABot) {
  auto arena = PveCenter::getIns();
  arena->getPveInfo({});
  waitForReplies();
  LoopbackServer another;
  // The second server answers in plain JSON, so encryption has to be off while it is in use.
  GameMath::ModeNetCrypto = false;
  NetCenter::SERVER = another.url("/");
  // The monsters are a JSON text inside another JSON text, so their quotes carry a backslash.
  for (auto monsters : {"[]", R"([{\"typeId\": 999999}])"}) {  // no monsters, or only one of an unknown species
    another.on("/pveService/startPVE",
               {.body = R"({"resCode": 0, "enemy": {"masterInfo": {"roleName": "麦"}, "pveBattleData": {"pveData": ")" +
                        std::string(monsters) + R"("}}})"});
    arena->startPve("pve_llts", done());
    // These requests go to the second server, so the test waits until NetCenter itself has nothing
    // left to do.
    EXPECT_TRUE(waitUntil([] { return NetCenter::getIns()->idle(); }));
    EXPECT_EQ(outcome(), "done");
    // The server sent a named keeper as the enemy, but without a monster that can fight, a bot
    // takes the place.
    EXPECT_TRUE(arena->pve_enemy->isBot) << monsters;
  }
  GameMath::ModeNetCrypto = true;
}

TEST_F(Adventure, MatchesWithARefusedResultStillCostAnAttempt) {
  auto arena = PveCenter::getIns();
  arena->getPveInfo({});
  waitForReplies();
  arena->cur_area = arena->getPveAreaInfoByCity(1);
  int left = Master->pveInfo->pveLeftNum();
  arena->startPve("pve_llts", {});
  waitForReplies();
  // Only the result is refused. The match was already started on the server, which has counted the
  // attempt.
  server().failNext("pveService/finishPVE", LocalServer::REFUSED);
  arena->finishPve({}, {}, refused());
  waitForReplies();
  EXPECT_EQ(outcome(), "refused");
  // After the refusal the local arena data counts as outdated, and loading it again brings the
  // server's number of attempts.
  ASSERT_TRUE(arena->isStale());
  arena->getPveInfo({});
  waitForReplies();
  EXPECT_EQ(Master->pveInfo->pveLeftNum(), left - 1);
}

TEST_F(Adventure, ExpeditionMonstersAreAwayUntilTheTeamReturns) {
  auto explore = ExploreCenter::getIns();
  auto area = explore->getAreaByTeam().front();
  std::vector<Ref<MonsterVo>> party;
  std::vector<int64_t> ids;
  // Collects the first three monsters of level 6 that aren't in a team. Each id is taken from the
  // monster just added, so both lists have the same order. The keeper needs three of them, because
  // party[2] is read below.
  for (auto& mon : Master->monsters)
    if (ids.size() < 3 && mon->level == 6 && !mon->inteam()) ids.push_back(party.emplace_back(mon)->id);
  auto team = Master->exploreTeams.front();
  int ti = Master->ti, exp = party[0]->exp;
  explore->startExplore(team->id, ids, area->area, done(), refused());
  waitForReplies();
  ASSERT_EQ(outcome(), "done");
  EXPECT_EQ(Master->ti, ti - area->costTi());
  EXPECT_TRUE(party[2]->inExploreTeam);
  EXPECT_FALSE(explore->hasFinishExplore());

  // One second more than the expedition takes, so that it has surely ended.
  clock(area->costTime() + 1);
  EXPECT_TRUE(explore->hasFinishExplore());
  explore->finishExplore(team->id, done());
  waitForReplies();
  // Finishing frees the monsters, and the expedition no longer counts as one waiting to be
  // finished.
  EXPECT_FALSE(party[2]->inExploreTeam || explore->hasFinishExplore());
  EXPECT_GT(party[0]->exp, exp);
}

TEST_F(Adventure, LeaderboardsAreCachedForThreeMinutesPerKeeper) {
  auto cached = [&](const char* name) {
    RankCenter::getIns()->getRank(name, done());
    // Asked before any reply could be awaited, so "done" at this point means that the list came
    // from the cache.
    bool atOnce = outcome() == "done";
    waitForReplies();
    // Discards the outcome of a real request, so that the next call doesn't mistake it for its
    // own.
    outcome();
    return atOnce;
  };
  EXPECT_FALSE(cached(RankType::LEVEL));
  // Each leaderboard is cached on its own, so having loaded LEVEL doesn't help here.
  EXPECT_FALSE(cached(RankType::MON_LIB));
  clock(176);
  EXPECT_TRUE(cached(RankType::LEVEL));
  // Reading the cached list after 176 seconds didn't renew it, so a few more seconds are enough to
  // make it expire.
  clock(3);
  EXPECT_FALSE(cached(RankType::LEVEL));
  // The list was loaded just before, so only the change of keeper can make the next request
  // necessary.
  logIn("evening");
  EXPECT_FALSE(cached(RankType::LEVEL));
}

TEST_F(Adventure, AMiniGameCostsCoinsAndKeepsTheBestScore) {
  auto games = MiniGameCenter::getIns();
  constexpr int GAME = MiniGameType::GAME_MERGE;
  auto& row = Table::mini_game[MiniGameType::key(GAME)];
  games->saveLocalRecordScore(GAME, 77);
  EXPECT_EQ(games->getRecordScore(GAME), 77);
  games->getRecord({});
  // The server's records replace the local ones. It knows of no game yet, so the 77 is gone.
  waitForReplies();
  EXPECT_EQ(games->getRecordScore(GAME), 0);

  // The lower score comes second, so a record that simply kept the latest score would end at 0.
  for (int score : {500, 0}) {
    int coins = BagCenter::getIns()->getNum(row.coinType);
    games->miniGameStart(GAME, {});
    waitForReplies();
    // The coins are taken when the game starts, whatever its score will be.
    EXPECT_EQ(BagCenter::getIns()->getNum(row.coinType), coins - row.coin);
    games->miniGameOver(GAME, score, {});
    waitForReplies();
  }
  EXPECT_EQ(games->getRecordScore(GAME), 500);
  // Both games are counted, including the one that didn't improve the record.
  EXPECT_EQ(games->gameRecords->at(GAME).num, 2);
}
