/*
 * Checks the quest side of the model against the keeper that the KeeperTest fixture puts into
 * Master: conditions, quest steps, stages, characters and achievements. The objects are built from
 * an id or a rule and read Master, its history and the time when they are asked. That is why a
 * test changes the shared state and then asks the same object again. The expected numbers depend
 * on the fixture's keeper and on the rows of the tables.
 */
#include <algorithm>

#include "game/model/achi_vo.h"
#include "game/model/city_vo.h"
#include "game/model/condition_vo.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/npc_vo.h"
#include "game/model/qel_center.h"
#include "game/model/random_event_vo.h"
#include "game/model/reward_vo.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/quest_rows.h"
#include "runtime/time/date.h"
#include "support/keeper_test.h"
#include "ui/popups/alert.h"

using Quest = KeeperTest;

namespace {
// Each call builds a new condition, so no earlier rule influences the answer. What remains is the
// state of Master, the platform and the time that the test has set.
bool holds(const std::string& rule) { return make<ConditionVo>(Value::parse(rule))->check(); }
}  // namespace

TEST_F(Quest, ConditionsCheckOnlyWhatTheyMention) {
  Master->level = 10;
  QelCenter::platform = "ANDROID";
  // Two times are involved. The rules week, startTime and endTime follow this local time, written
  // as hours and minutes, so 12:00:30 still counts as 1200. The rule endTimestamp is compared with
  // the fixture's game time 1700000100 instead, and it still holds at exactly that second.
  setNowMs(fromLocalDate({2023, 11, 15, 12, 0, 30, 0}));  // a Wednesday
  // A quest in progress such as 1001003 satisfies neither finishTask nor unfinishTask, and stage
  // 0102 is unlocked without being passed. Days of the week must be numbers, because the text "3"
  // doesn't match.
  for (auto& [rule, open] : std::initializer_list<std::pair<const char*, bool>>{
           {"{}", true},
           {R"({"minLevel": 10, "maxLevel": 10})", true},
           {R"({"minLevel": 11})", false},
           {R"({"close": true})", false},
           {R"({"platform": "IOS"})", false},
           {R"({"platform": "ANDROID", "channel": "all"})", true},
           {R"({"finishTask": ["1001001"]})", true},
           {R"({"finishTask": ["1001003"]})", false},
           {R"({"unfinishTask": ["2001000"]})", true},  // on offer, not accepted
           {R"({"unfinishTask": ["1001003"]})", false},
           {R"({"passStage": ["0101"]})", true},
           {R"({"passStage": ["0102"]})", false},
           {R"({"unlockStage": ["0102"]})", true},
           {R"({"week": [3]})", true},
           {R"({"week": ["3"]})", false},
           {R"({"startTime": 800, "endTime": 1200})", true},
           {R"({"startTime": 1201})", false},
           {R"({"endTimestamp": 1700000100})", true},
           {R"({"endTimestamp": 1700000099})", false}})
    EXPECT_EQ(holds(rule), open) << rule;
  // The platform is static and would otherwise carry over into the tests that run later.
  QelCenter::platform = "";
}

TEST_F(Quest, CanFinishOnlyAfterTheLastStep) {
  auto quest = Master->tasks[0];
  EXPECT_EQ(quest->stepVo->table().name, Table::task_info["1001003"].steps.get(1).name);
  EXPECT_FALSE(quest->canFinish());
  // Steps are counted from 0. The quest was at step 1, its last one, so 2 lies past the end.
  quest->step = 2;
  EXPECT_TRUE(quest->canFinish());
  EXPECT_EQ(quest->tip(), "任务完成！");
  EXPECT_EQ(TaskVo::checkTaskCity("2002001"), 2);
  EXPECT_EQ(TaskVo::checkTaskCity("1001001"), 1) << "a quest on the farm belongs to the first city";

  Alert::pauseMsg();  // keeps messages back, because there is no screen to show them on
  auto unknown = make<TaskVo>();
  unknown->typeId = "404";
  EXPECT_FALSE(unknown->canFinish());
}

TEST_F(Quest, CountsProgressFromItsStart) {
  // The goal is to beat eight monsters. Nine were beaten before the quest began, and 14 by now.
  auto step = Master->tasks[1]->stepVo;
  // 14 beaten by now minus 9 at the start gives 5.
  EXPECT_EQ(step->statusProcess()->have, 5);
  EXPECT_FALSE(step->isStatusComplete());
  // 30 - 9 would be 21, but the progress is capped at the goal of 8.
  Master->history->numKillMonsters[1006010] = 30;
  EXPECT_EQ(step->statusProcess()->have, 8);
  EXPECT_TRUE(step->isStatusComplete());
  Master->tasks[1]->countFromNow();
  EXPECT_EQ(step->statusProcess()->have, 0) << "monsters are counted from the start of the quest";
  // The start value is now 30 and the history is empty, so the difference is negative and has to
  // be shown as 0.
  Master->history->numKillMonsters.clear();
  EXPECT_EQ(step->statusProcess()->have, 0);
  EXPECT_FALSE(step->isStatusComplete());

  auto fight = make<TaskStepVo>();
  fight->taskTypeId = "1001003";
  // This step has nothing to count: statusProcess() gives null although the step is complete.
  // Callers must check it before reading have.
  EXPECT_TRUE(fight->isStatusComplete());
  EXPECT_FALSE(fight->statusProcess());
  EXPECT_EQ(fight->isStageBattle()->stageid, "0101");
  EXPECT_FALSE(fight->battle().none());
  EXPECT_TRUE(fight->hasReward());

  auto bond = make<TaskStepVo>();
  bond->taskTypeId = "530150101";
  // The placeholder is replaced even while no monster fits, then with an error text. The
  // description is put together on each call, so the same step names the monster once its type and
  // bond are right.
  EXPECT_EQ(bond->des().find("{monName}"), std::string::npos);
  EXPECT_NE(bond->des().find("错误"), std::string::npos);
  Master->monsters[1]->type = 3015010;
  Master->monsters[1]->entangle = true;
  EXPECT_NE(bond->des().find("团子"), std::string::npos);
}

TEST_F(Quest, StagesShowTheKeepersProgress) {
  auto stage = make<StageVo>("0101");
  EXPECT_EQ(stage->getStar(), 3) << "the highest level was passed, so the stage has all stars";
  EXPECT_TRUE(stage->getShow());
  EXPECT_TRUE(stage->nextStageIsAllUnlock());
  EXPECT_FALSE(make<StageVo>("0105")->nextStageIsAllUnlock());
  EXPECT_FALSE(stage->costVo());
  EXPECT_GT(stage->getRewardVo(2)->money, stage->getRewardVo(1)->money);
  EXPECT_EQ(make<StageVo>("nowhere")->tagname(), "");
  EXPECT_FALSE(make<StageVo>("01d1")->getShow());
  EXPECT_TRUE(CityVo::checkUnlock(1));
  EXPECT_FALSE(make<CityVo>(1)->openHardModeOpen());
  EXPECT_TRUE(make<CityVo>(9)->openHardModeOpen()) << "a city without a stage in the table is open";
}

TEST_F(Quest, CharactersTalkOnlyAtTheirPlaceAndTime) {
  EXPECT_EQ(make<NPCVo>("jb_1001010")->img_avatar(), "data/img/monster/ta/1001010_ta_0.png");
  EXPECT_EQ(make<NPCVo>("jb_1001010")->des(), "羁绊魔物");
  EXPECT_FALSE(make<NPCVo>("nobody")->exsist());

  RandomEventVo farm("701"), city("702");
  EXPECT_TRUE(city.hasTalk("city2"));
  EXPECT_FALSE(city.hasTalk("city2_wild")) << "a place with more parts than that of the event doesn't match";
  // The timer holds milliseconds. The factor is a double because the product is too large for a
  // 32-bit int. The talk is available 29 seconds after the timer and gone after 31.
  Master->randomEventTimer["farmEventTimer"] = (1700000100 - 29) * 1000.0;
  EXPECT_TRUE(farm.hasTalk("farm"));
  Master->randomEventTimer["farmEventTimer"] = (1700000100 - 31) * 1000.0;
  EXPECT_FALSE(farm.hasTalk("farm"));
}

TEST_F(Quest, AchievementsTrackTheirProgressLocally) {
  AchiVo brood(141), stage(171), bond(181), none(191);
  EXPECT_EQ(brood.desOfProcess(), "4/5");
  ++Master->history->numFeedMonsters[1001010];
  EXPECT_TRUE(brood.canFinish());
  Master->history->passStage["0115"][1] = true;
  EXPECT_TRUE(stage.canFinish());
  EXPECT_EQ(stage.desOfProcess(), "0/1") << "the text doesn't count this kind of progress";
  EXPECT_FALSE(bond.canFinish()) << "the monster with the bond has too few stars";
  EXPECT_FALSE(none.canFinish());
  Master->history->guide_record.insert("c4");
  EXPECT_TRUE(none.canFinish());
  EXPECT_FALSE(AchiVo(201).canFinish()) << "the device can't complete this kind of achievement";

  // This is a copy of the whole map, so even an entry of zero that a lookup with [] inserted would
  // be noticed.
  auto met = Master->history->numKillMonsters;
  AchiVo(151).desOfProcess();
  EXPECT_EQ(Master->history->numKillMonsters, met) << "reading the progress doesn't change it";
}
