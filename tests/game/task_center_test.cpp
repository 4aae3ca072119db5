/*
 * Plays quests, commissions, achievements and the diary against the test server of a Session.
 * Calls to the centers change Master and its history at once or send a request, and the answers
 * only arrive in waitForReplies(). Several tests therefore make the same call twice before
 * waiting, which shows whether a repeated report is held back. done() and refused() write down
 * which callback ran, and outcome() returns them in the order of the calls. Tests that need a
 * certain step place the quest into Master->tasks directly.
 */
#include "game/centers/quests/task_center.h"

#include "framework/display/app_layer.h"
#include "framework/drivers/clock_driver.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/diary_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/achi_vo.h"
#include "game/model/game_math.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/room_vo.h"
#include "game/model/task_vo.h"
#include "game/net/net_achi.h"
#include "game/rules/task_scan.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "support/session.h"

namespace {
// Puts a quest into the keeper's list without asking the server, so it is only known on this side.
// curStep counts from 1 while TaskVo::step counts from 0, so a curStep of 2 means step 1.
Ref<TaskVo> hold(int id, const char* typeId, int curStep = 1) {
  return Master->tasks.emplace_back(
      TaskCenter::getTaskByTaskData(Value::object({{"id", id}, {"typeId", typeId}, {"curStep", curStep}})));
}

// Each type is followed by a space, including the last, so the expected texts end with one too.
std::string types(const std::vector<Ref<TaskVo>>& tasks) {
  std::string all;
  for (auto& task : tasks) all += task->typeId + " ";
  return all;
}

// The base class is constructed first, so the center is fetched from a session that is already set
// up. After logIn() a test should call getIns() again and not rely on this field.
struct Quests : Session {
  Quests() : Session("evening") {}
  Ref<TaskCenter> center = TaskCenter::getIns();
};
}  // namespace

TEST_F(Quests, CanBePlayedFromOfferToReward) {
  auto task = center->getTaskByType("2001002");  // asks for five of item 31001
  ASSERT_TRUE(task && !task->recieved && task->stepVo->isStartStep);
  center->receiveTask("2001002", true, done());
  waitForReplies();
  // The quest is already accepted at this point. Offering it again must leave its current step
  // alone.
  center->unlockLocalTask("2001002");
  EXPECT_FALSE(task->stepVo->isStartStep) << "a second offer doesn't reset the quest";

  int held = BagCenter::getIns()->getNum(31001);
  center->finishStep(task, false, done(), refused());
  center->finishStep(task, false, done(), refused());
  waitForReplies();
  // The first done belongs to receiveTask(). The second finishStep() is refused at once, while the
  // first still waits for its reply, which is why refused comes before the last done.
  EXPECT_EQ(outcome(), "done refused done") << "a step is only sent to the server once";
  EXPECT_EQ(BagCenter::getIns()->getNum(31001), held - 5);
  EXPECT_FALSE(center->hasTaskFinish()) << "the quest ends only after the person who receives the items has spoken";
  // The reply has confirmed the step, but this call ends it on the keeper's side, as happens after
  // the closing talk.
  center->completeLocalStep(task, 0);
  EXPECT_TRUE(center->hasTaskFinish());

  int money = Master->money;
  center->finishTask(task->id, task->typeId, done());
  waitForReplies();
  EXPECT_EQ(Master->money, money + task->table().reward["money"].whole());
  EXPECT_FALSE(center->getTaskByType("2001002"));
  logIn("evening");
  EXPECT_FALSE(TaskCenter::getIns()->getTaskByType("2001002")) << "a completed quest isn't offered again";
}

TEST_F(Quests, AGoalReportedTwiceTakesItsItemsOnce) {
  center->autoCheckNewTask(Value::parse(R"(["4001"])"));  // asks for four of item 30001
  // The offer has to arrive before the quest can be accepted, hence a wait after each of the two
  // calls.
  waitForReplies();
  center->receiveTask("4001");
  waitForReplies();
  int held = BagCenter::getIns()->getNum(30001);
  center->activityItemNum(30001);
  // Sent before the reply to the first report. If both led to a request, eight items could be
  // taken and not four.
  center->activityItemNum(30001);
  waitForReplies();
  EXPECT_TRUE(center->getTaskByType("4001")->canFinish());
  EXPECT_EQ(BagCenter::getIns()->getNum(30001), held - 4);
}

TEST_F(Quests, NewItemsCountForEveryQuestThatNeedsThem) {
  center->autoCheckNewTask(Value::parse(R"(["4001","4021"])"));  // the two quests ask for four and five of item 30001
  waitForReplies();
  center->receiveTask("4001");
  center->receiveTask("4021");
  waitForReplies();
  int held = BagCenter::getIns()->getNum(30001);
  // A single report has to reach both quests: 4 + 5 = 9 items are taken.
  center->activityItemNum(30001);
  waitForReplies();
  EXPECT_TRUE(center->getTaskByType("4001")->canFinish());
  EXPECT_TRUE(center->getTaskByType("4021")->canFinish());
  EXPECT_EQ(BagCenter::getIns()->getNum(30001), held - 9);
}

TEST_F(Quests, CompletingAStepTwiceAdvancesItOnce) {
  center->receiveTask("2001000");
  waitForReplies();
  auto task = center->getTaskByType("2001000");
  center->finishStep(task);
  waitForReplies();
  EXPECT_EQ(task->step, 0) << "a conversation step ends only after its story";
  center->completeLocalStep(task, 0);
  // The step number protects against repeats. The quest is at step 1 by now, so completing step 0
  // again has no effect.
  center->completeLocalStep(task, 0);
  EXPECT_EQ(task->step, 1);

  EXPECT_FALSE(center->activityLockStatus("taskSellMon")) << "this lock belongs to the next step";
  // activityLockStatus() returns true only if the lock belongs to the current step, and it then
  // marks the goal as reached.
  EXPECT_TRUE(center->activityLockStatus("taskBuyEgg"));
  EXPECT_TRUE(task->stepVo->isStatusComplete());
}

TEST_F(Quests, EarlierRebuildingCountsWithASingleMessage) {
  // The goal must not be on record yet, or the step would be complete before guideFix() looks at
  // the rooms.
  Master->history->guide_record.erase(GSub::TASK_STATUS_BUILD);
  auto task = hold(900, "1001012", 1);
  ASSERT_GT(Master->rooms.size(), 1u);
  // With more than one room of the wanted type, one message per room would show up in the count.
  for (auto& room : Master->rooms) room->type = 1021;
  auto toasts = [] { return AppLayer::app()->LAYER_MOUSE->childCount(); };
  // Older messages are given time to disappear, since the test counts the children of the layer
  // that shows them. The wait after guideFix() is shorter, so that the new message is still there.
  Tour::wait(5000);
  int before = toasts();
  GuideCenter::guideFix();
  Tour::wait(1000);
  EXPECT_TRUE(task->stepVo->isStatusComplete());
  EXPECT_EQ(toasts(), before + 1);
}

TEST_F(Quests, AReachedGoalIsAnnouncedOnce) {
  Master->history->guide_record.erase(GSub::POTENTIAL_OVER);
  hold(900, "2001006", 2);  // asks for a raised potential
  hold(901, "2001002");     // asks for five of item 31001; the step ends with a story
  ASSERT_GE(BagCenter::getIns()->getNum(31001), 5);
  auto toasts = [] { return AppLayer::app()->LAYER_MOUSE->childCount(); };
  Tour::wait(5000);
  int before = toasts();
  // Both goals are reported twice. Two new messages, one for each quest, mean that the repeats
  // stayed silent.
  for (int times = 0; times < 2; ++times) {
    center->activityLockStatus(GSub::POTENTIAL_OVER);
    center->activityItemNum(31001);
  }
  Tour::wait(1500);
  EXPECT_EQ(toasts(), before + 2);
}

TEST_F(Quests, SellingAMonsterCompletesItsQuestOnAnyScreen) {
  // With curStep 3 the quest is at its step 2. No screen is opened in this test, so the sale
  // itself has to report the goal.
  auto task = hold(900, "2001000", 3);
  ASSERT_FALSE(task->stepVo->isStatusComplete());
  auto adults = MonsterCenter::getIns()->getMons(MonsterVo::GROWN, MonsterProcess::IN_ROOM);
  // Not every adult may be sold, so the test looks for one that can be removed and stops if the
  // keeper has none.
  auto spare = std::ranges::find_if(adults, [](auto& mon) { return mon->canRemove(); });
  ASSERT_NE(spare, adults.end());
  MonsterCenter::getIns()->sellMonsters({*spare});
  waitForReplies();
  EXPECT_TRUE(task->stepVo->isStatusComplete());
}

TEST_F(Quests, DuplicateQuestsAreStoredOnce) {
  auto record = [](int id, const char* typeId, int curStep) {
    return TaskCenter::getTaskByTaskData(Value::object({{"id", id}, {"typeId", typeId}, {"curStep", curStep}}));
  };
  auto count = [](std::string_view type) { return std::ranges::count(Master->tasks, type, &TaskVo::typeId); };
  auto offered = center->getTaskByType("2001002");
  // A curStep as high as 2000000000 marks a quest whose steps are all done. Both records go into
  // the offered quest that already exists, so pointers to it stay valid and it ends up with the id
  // of the later record.
  for (int id : {901, 902}) center->addLocalTask(record(id, "2001002", 2000000000));
  EXPECT_EQ(count("2001002"), 1);
  EXPECT_EQ(offered->id, 902);
  // A quest past its last step has no stepVo, so code that reads it must check for null first.
  EXPECT_TRUE(offered->recieved && offered->canFinish() && !offered->stepVo);
  for (int id : {903, 904}) center->addLocalTask(record(id, "4001", 1));
  EXPECT_EQ(count("4001"), 2) << "two cities may offer the same commission";
}

// A scan compares the quests the keeper has with those that should follow from completed ones. Its
// entries name the completed quest as prev and the missing one as taskTypeId, written here as
// prev>missing.
TEST_F(Quests, ScansFindMissingQuests) {
  auto names = [](const Value::List& entries) {
    std::string all;
    for (auto& entry : entries) all += entry["prev"].text() + ">" + entry["taskTypeId"].text() + " ";
    return all;
  };
  EXPECT_EQ(names(TaskScan::ofAllPassed().receive), "");
  Master->tasks.clear();
  hold(1, "2001006");
  Master->history->unlockTask.erase("2001002");
  // Both ways of scanning have to agree: 1001009 should have been received after 1001008, and
  // 2001002 should be unlocked again after 1001004.
  for (auto& scan : {TaskScan::ofAllPassed(), TaskScan::fromRoot()}) {
    EXPECT_EQ(names(scan.receive), "1001008>1001009 ");
    EXPECT_EQ(names(scan.unlock), "1001004>2001002 ");
  }
}

TEST_F(Quests, SortsTheQuestListAndFindsQuestsByPlace) {
  Master->tasks.clear();
  hold(1, "2001002");
  auto main = hold(2, "1002001");
  hold(3, "2001003");
  // The high curStep is cut down to the number of steps, here 2, so step never points far beyond
  // the list.
  EXPECT_EQ(hold(4, "2001004", 2000000000)->step, 2);
  center->unlockLocalTask("2001005");
  // The finished quest comes first although it was added last, and 1002001 comes before the
  // remaining two. 2001005 has only been offered and is missing from the list.
  EXPECT_EQ(types(center->getTaskListData()), "2001004 1002001 2001003 2001002 ");

  EXPECT_EQ(center->getTaskByPosition(main->stepVo->position()), main);
  EXPECT_TRUE(center->hasTaskByPosition("city2"));
  EXPECT_TRUE(center->hasTaskByOtherCity(1));
  EXPECT_FALSE(center->hasTaskByOtherCity(2)) << "the other city is locked";
}

TEST_F(Quests, CommissionsAreRenewedOnceTenSecondsAfterMidnight) {
  auto& history = *Master->history;
  center->autoCheckResetLoopTask();
  waitForReplies();
  auto type = std::to_string(history.loopTask[1].front());
  size_t offers = history.loopTask[1].size();
  // Subscribed only now, so that changes caused by the first renewal aren't counted. A single done
  // means a single event.
  QELEvent::TASK_CHANGE.subscribe(done());
  center->getLoopTask(type, 1);
  waitForReplies();
  EXPECT_EQ(outcome(), "done") << "TASK_CHANGE is sent, so that the people of the quest appear at the counter";
  EXPECT_EQ(history.loopTaskNum, GameMath::loopTaskMaxNum() - 1);
  EXPECT_EQ(history.loopTask[1].size(), offers - 1);

  // This clock() moves the time forward by the given seconds. The remaining time plus 4 leads to 4
  // seconds after midnight, which is too early; 6 more make the ten.
  clock(center->loopTaskResetLeftTime() + 4);
  center->autoCheckResetLoopTask();
  // The flag is set while a renewal is on its way, so it shows directly after the call whether a
  // request was sent.
  EXPECT_FALSE(center->resetingLoopTask);
  clock(6);
  center->autoCheckResetLoopTask();
  waitForReplies();
  EXPECT_FALSE(center->getTaskByType(type)) << "yesterday's commission has expired";
  EXPECT_FALSE(Master->mailBox->mails.empty()) << "the server sends a mail with the rewards of the expired commission";
  EXPECT_EQ(history.loopTaskNum, GameMath::loopTaskMaxNum());

  // Eight seconds back is again shortly after midnight and before the moment of renewal.
  ClockDriver::getIns()->timestamp(TimeCenter::timestamp() - 8);
  center->autoCheckResetLoopTask();
  EXPECT_FALSE(center->resetingLoopTask) << "setting the clock back doesn't renew the commissions again";
}

TEST_F(Quests, AnAchievementIsClaimedOnceAndOpensTheNext) {
  auto achis = AchiCenter::getIns();
  auto shown = achis->getShowAchis();
  auto at = std::ranges::find_if(shown, [](auto& one) { return one->canFinish() && !one->next().list().empty(); });
  ASSERT_NE(at, shown.end());
  int id = (*at)->id, next = (*at)->next()[0].whole();
  auto open = [](int achi) { return std::ranges::count(Master->achis, achi, &AchiVo::id); };
  // The first claim uses a new object with the same id and the second the object from the list.
  // The refusal shows that claims are compared by id and not by object.
  achis->finishAchi(make<AchiVo>(id), done(), refused());
  achis->finishAchi(*at, done(), refused());
  waitForReplies();
  EXPECT_EQ(outcome(), "done refused");
  // The step of the loop logs in again, so the first pass checks the local state and the second
  // what the server has stored.
  for (int login = 0; login < 2; ++login, logIn("evening")) {
    EXPECT_EQ(open(id), 0);
    EXPECT_EQ(open(next), 1);
    EXPECT_EQ(Master->achispass.size(), 1u);
  }
}

TEST_F(Quests, HidesClaimedAchievementsMissingFromTheTable) {
  // A claimed achievement without a row can't be shown, so it is left out of achispass. The record
  // in the history still counts, which keeps it from being claimed again.
  Master->history->passAchi = {999'999};
  AchiCenter::getIns()->checkLocalAchiList();
  EXPECT_TRUE(Master->achispass.empty());
  EXPECT_TRUE(AchiCenter::getIns()->checkAchiFinished(999'999));
}

TEST_F(Quests, ClaimRepliesContainARewardNotYetGranted) {
  struct Claim : Object {
    void take(const Ref<RewardResultVo>& brought) { reward = brought; }
    Ref<RewardResultVo> reward;
  };
  auto at = std::ranges::find_if(Master->achis, &AchiVo::canFinish);
  ASSERT_NE(at, Master->achis.end());
  int money = Master->money, ke = Master->ke;
  // The callback is given a plain pointer, so this reference has to keep the object alive until
  // the reply has arrived.
  auto claim = make<Claim>();
  // Calls the network class directly and not AchiCenter. The reply only describes the reward;
  // adding it to the keeper's money and ke is left to the caller.
  NetAchi::getIns()->finishAchi(std::to_string((*at)->id), on<&Claim::take>(claim.get()));
  waitForReplies();
  ASSERT_TRUE(claim->reward);
  EXPECT_GT(claim->reward->money + claim->reward->ke, 0);
  EXPECT_EQ(Master->money, money);
  EXPECT_EQ(Master->ke, ke);
}

TEST_F(Quests, DiaryListsStoriesOfCompletedQuestSteps) {
  auto story = [](const char* quest, int step) { return Table::task_info[quest].steps.get(step).story; };
  auto& seen = Master->history->passStory;
  // The quest is at step 1, so the story of step 0 counts as seen. The steps of quests completed
  // earlier, such as 1001002, are added as well.
  hold(90, "2001006", 2);
  DiaryCenter::getIns()->autoCheckPassStory();
  EXPECT_TRUE(seen.contains(story("1001002", 1)));
  EXPECT_TRUE(seen.contains(story("2001006", 0)));
  EXPECT_FALSE(seen.contains(Table::task_info["2001002"].startStep.story))
      << "the quest has only been offered, so its story wasn't seen";

  auto replay = DiaryCenter::getIns()->getTaskAllStory("530130101");
  ASSERT_GE(replay.size(), 2u);
  // A replayed story needs the values that its text mentions, here the number of items and the
  // name of the monster, although the quest isn't running.
  EXPECT_EQ(replay.back().para["itemNum"].whole(), 3);
  EXPECT_EQ(replay.back().para["monName"].text(), Table::monster_info[3013010].name);
}
