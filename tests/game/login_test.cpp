/*
 * Checks what a login reply turns into on the keeper, and what is restored from the device. The
 * fixture has already logged in when a test begins, so Master starts out filled; a test that needs
 * other input calls login again with a small JSON. Values saved on the device are taken over only
 * if they fit the keeper that has just been loaded.
 */
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "support/keeper_test.h"
#include "ui/io/saver.h"

using Login = KeeperTest;

TEST_F(Login, FillsTheKeepersRecord) {
  EXPECT_EQ(Master->name, "小满");
  EXPECT_EQ(Master->timeTi, 1700000100);
  EXPECT_EQ(Master->curCityId, 0);
  EXPECT_EQ(Master->showExp(), Master->exp - Table::farm_level[8]);
  // An ASSERT, because the lines below index into the list and would read past its end if it were
  // shorter.
  ASSERT_EQ(Master->monsters.size(), 4u);
  // 9007199254740993 is 2^53 + 1, the first whole number that a double can't hold; read through a
  // double it would end in 2.
  EXPECT_EQ(Master->monsters[2]->id, 9007199254740993) << "ids are exact, even if a double couldn't represent them";
  EXPECT_EQ(Master->stacks[0]->getMon(), Master->monsters[2]);
  EXPECT_TRUE(Master->stacks[1]->isEmpty());
  EXPECT_EQ(Master->alchemyStacks[0]->itemTypes, (std::vector{30001, 30001, 30002}));
  EXPECT_TRUE(Master->alchemyStacks[1]->itemTypes.empty()) << "materials that were already used are gone";
  EXPECT_EQ(Master->rooms[0]->curNum(), 3);
  EXPECT_EQ(Master->teams[0]->monsters.size(), 9u) << "team positions without a monster are dropped";
  EXPECT_EQ(Master->exploreTeams[0]->monsters, (std::vector<int64_t>{11, 12, 14}));
  ASSERT_EQ(Master->tasks.size(), 3u);  // two known quests that the keeper has accepted, and one on offer
  EXPECT_EQ(Master->tasks[0]->step, 1);

  // Type 404 is dropped and the null makes no entry, which leaves quest 31; the second one counted
  // is the quest on offer.
  login(R"({"currentTasks": [{"id": 33, "typeId": "404", "curStep": 1}, null, {"id": 31, "typeId": "1001003"}]})");
  EXPECT_EQ(Master->tasks.size(), 2u) << "a quest that isn't in the tables is ignored";

  login(R"({"teams": [{"teamType": "battleTeam", "teamName": "teamB", "monsters": [11]}, {"teamType": "pveTeam"}]})");
  for (auto& team : Master->teams)
    EXPECT_EQ(team->monsters.size(), 9u) << "positions that the server doesn't send are empty";

  // In C++, converting a double that the integer type can't hold is undefined, so the range has to
  // be checked before the conversion.
  login(R"({"master": {"timeTi": 1e300}})");
  EXPECT_EQ(Master->timeTi, 0) << "a time beyond the valid range is ignored";
}

TEST_F(Login, FillsTheHistory) {
  auto& history = *Master->history;
  EXPECT_TRUE(history.openMarket());
  EXPECT_TRUE(history.guided(GMain::stackMon9))
      << "all steps before the current one count as done, even if the server doesn't send them";
  EXPECT_FALSE(history.guided(GMain::goWild1));
  EXPECT_FALSE(history.openBar());
  EXPECT_FALSE(history.passTask.contains("999"));
  EXPECT_EQ(history.passStage.at("0101"), (HistoryVo::Levels{false, true, false, true}));
  EXPECT_EQ(history.unlockStage.size(), 2u) << "an empty id isn't a stage";
  EXPECT_EQ(history.loopTask.at(1), std::vector{4001});
  // at() throws on an absent key, so this also checks that key 2 is present with an empty list.
  EXPECT_TRUE(history.loopTask.at(2).empty());
  EXPECT_TRUE(history.payGiftTypes.contains("2"));
  EXPECT_EQ(history.getFeedLevel(1001010), 2);
  EXPECT_EQ(history.getFeedExpCurrent(1001010), 1);
  EXPECT_EQ(history.getFeedExpNext(1001010), 3);
  EXPECT_EQ(history.getFeedExpNext(1001040), 1) << "a species that was never raised starts with the first step";
  EXPECT_EQ(Master->activityHistory->dailyCheckCount, 0);
  EXPECT_DOUBLE_EQ(Master->activityHistory->dailyGiftCheckTime, 1700000000.5);

  login(R"({"history": {"passTask": {"1001006": true}}, "data2": null})");
  EXPECT_TRUE(Master->history->openBar());
  EXPECT_TRUE(Master->history->unlockSkins.empty());
}

TEST_F(Login, RestoresTownTeamAndSettingsFromTheDevice) {
  Saver::GLOBAL_SITE = "keeper";
  Saver::saveAuto("77city", 2);
  Saver::saveAuto("77battleTeam", "teamB");
  // Saved keys start with the keeper's id. Town 1 is also unlocked below, so reading this other
  // keeper's entry by mistake would give 1 instead of 2.
  Saver::saveAuto("78city", 1);
  login(
      R"({"history": {"guide_record": [], "unlockCity": [1, 2]}, "teams": [{"teamName": "teamB", "monsters": [11]}]})");
  EXPECT_EQ(Master->curCityId, 2);
  EXPECT_EQ(Master->curBattleTeam, "teamB");
  login(R"({"teams": [{"teamName": "teamA", "monsters": [11]}, {"teamName": "teamB", "monsters": [0, 404]}]})");
  EXPECT_EQ(Master->curCityId, 0) << "the saved town belongs to another keeper, and is closed for this one";
  EXPECT_EQ(Master->curBattleTeam, "teamA") << "the saved team has no monsters";
  // Town 99 is unlocked in this reply, so the look-up in the tables is what rejects it.
  Saver::saveAuto("77city", 99);
  login(R"({"history": {"unlockCity": [1, 99]}})");
  EXPECT_EQ(Master->curCityId, 0) << "a town that isn't in the tables is ignored";

  Game::getIns()->setting->quickSkill = true;
  Game::getIns()->setting->quality = 1;
  Game::getIns()->saveSetting();
  // Clearing the singletons makes getIns build a new Game, which has to read the settings back
  // from the device.
  Singleton::clear();
  EXPECT_TRUE(Game::getIns()->setting->quickSkill && Game::LQ());
  Saver::saveAuto("qelSetting", "damaged");
  Singleton::clear();
  EXPECT_FALSE(Game::getIns()->setting->quickSkill);
  Saver::GLOBAL_SITE = "";
}
