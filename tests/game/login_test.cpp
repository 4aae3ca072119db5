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
#include "support/world.h"
#include "ui/io/saver.h"

using Login = World;

TEST_F(Login, BecomesTheKeepersRecord) {
  EXPECT_EQ(Master->name, "小满");
  EXPECT_EQ(Master->timeTi, 1700000100);
  EXPECT_EQ(Master->curCityId, 0);
  EXPECT_EQ(Master->showExp(), Master->exp - Table::farm_level[8]);
  ASSERT_EQ(Master->monsters.size(), 4u);
  EXPECT_EQ(Master->monsters[2]->id, 9007199254740993) << "ids are exact beyond what a real can hold";
  EXPECT_EQ(Master->stacks[0]->getMon(), Master->monsters[2]);
  EXPECT_TRUE(Master->stacks[1]->isEmpty());
  EXPECT_EQ(Master->alchemyStacks[0]->itemTypes, (std::vector{30001, 30001, 30002}));
  EXPECT_TRUE(Master->alchemyStacks[1]->itemTypes.empty()) << "what lay in it is forged";
  EXPECT_EQ(Master->rooms[0]->curNum(), 3);
  EXPECT_EQ(Master->teams[0]->monsters.size(), 9u) << "positions without a row are dropped";
  EXPECT_EQ(Master->exploreTeams[0]->monsters, (std::vector<int64_t>{11, 12, 14}));
  ASSERT_EQ(Master->tasks.size(), 3u);  // two known quests that the keeper has accepted, and one on offer
  EXPECT_EQ(Master->tasks[0]->step, 1);

  login(R"({"currentTasks": [{"id": 33, "typeId": "404", "curStep": 1}, null, {"id": 31, "typeId": "1001003"}]})");
  EXPECT_EQ(Master->tasks.size(), 2u) << "a quest that no table knows is left out";

  login(R"({"teams": [{"teamType": "battleTeam", "teamName": "teamB", "monsters": [11]}, {"teamType": "pveTeam"}]})");
  for (auto& team : Master->teams) EXPECT_EQ(team->monsters.size(), 9u) << "places that aren't sent are empty";

  login(R"({"master": {"timeTi": 1e300}})");
  EXPECT_EQ(Master->timeTi, 0) << "beyond what a moment can be";
}

TEST_F(Login, FillsTheHistory) {
  auto& history = *Master->history;
  EXPECT_TRUE(history.openMarket());
  EXPECT_TRUE(history.guided(GMain::stackMon9))
      << "steps before the current one are done, whether they are told or not";
  EXPECT_FALSE(history.guided(GMain::goWild1));
  EXPECT_FALSE(history.openBar());
  EXPECT_FALSE(history.passTask.contains("999"));
  EXPECT_EQ(history.passStage.at("0101"), (HistoryVo::Levels{false, true, false, true}));
  EXPECT_EQ(history.unlockStage.size(), 2u) << "the empty id is no stage";
  EXPECT_EQ(history.loopTask.at(1), std::vector{4001});
  EXPECT_TRUE(history.loopTask.at(2).empty());
  EXPECT_TRUE(history.payGiftTypes.contains("2"));
  EXPECT_EQ(history.getFeedLevel(1001010), 2);
  EXPECT_EQ(history.getFeedExpCurrent(1001010), 1);
  EXPECT_EQ(history.getFeedExpNext(1001010), 3);
  EXPECT_EQ(history.getFeedExpNext(1001040), 1) << "never raised: the first step";
  EXPECT_EQ(Master->activityHistory->dailyCheckCount, 0);
  EXPECT_DOUBLE_EQ(Master->activityHistory->dailyGiftCheckTime, 1700000000.5);

  login(R"({"history": {"passTask": {"1001006": true}}, "data2": null})");
  EXPECT_TRUE(Master->history->openBar());
  EXPECT_TRUE(Master->history->unlockSkins.empty());
}

TEST_F(Login, TakesUpWhatTheDeviceRemembers) {
  Saver::GLOBAL_SITE = "keeper";
  Saver::saveAuto("77city", 2);
  Saver::saveAuto("77battleTeam", "teamB");
  Saver::saveAuto("78city", 1);
  login(
      R"({"history": {"guide_record": [], "unlockCity": [1, 2]}, "teams": [{"teamName": "teamB", "monsters": [11]}]})");
  EXPECT_EQ(Master->curCityId, 2);
  EXPECT_EQ(Master->curBattleTeam, "teamB");
  login(R"({"teams": [{"teamName": "teamA", "monsters": [11]}, {"teamName": "teamB", "monsters": [0, 404]}]})");
  EXPECT_EQ(Master->curCityId, 0) << "that was another world's keeper: here the town is closed";
  EXPECT_EQ(Master->curBattleTeam, "teamA") << "and the team has nobody";
  Saver::saveAuto("77city", 99);
  login(R"({"history": {"unlockCity": [1, 99]}})");
  EXPECT_EQ(Master->curCityId, 0) << "a town that the tables don't have counts as none";

  Game::getIns()->setting->quickSkill = true;
  Game::getIns()->setting->quality = 1;
  Game::getIns()->saveSetting();
  Singleton::clear();
  EXPECT_TRUE(Game::getIns()->setting->quickSkill && Game::LQ());
  Saver::saveAuto("qelSetting", "damaged");
  Singleton::clear();
  EXPECT_FALSE(Game::getIns()->setting->quickSkill);
  Saver::GLOBAL_SITE = "";
}
