/*
 * Plays quest steps over the city, the farm and the market, and checks that quest, cover and
 * screen agree afterwards. The fixture enters city 1 and opens its panel. A test then begins a
 * step with start, ends it with skip or decline, and compares the result with expectBackAt.
 * Several tests differ only in the moment at which another story, a tap or a refusal cuts in, so
 * the waits in them are part of the case and can't be shortened freely.
 */
#include "screens/shared/places/task_start_panel.h"

#include "game/centers/quests/task_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/task_vo.h"
#include "screens/city/city_panel.h"
#include "screens/city/market_panel.h"
#include "screens/city/xiehui_panel.h"
#include "screens/farm/store_ground_panel.h"
#include "story/story_panel.h"
#include "support/session.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"

struct TaskStartPanelTest : ScreenSession {
  static constexpr auto QUEST = GQuest::BUY_AND_SELL;  // is on offer; its first step is a talk
  TaskStartPanelTest() {
    MasterCenter::getIns()->goCity(1);
    CityPanel::getIns()->popIn();
    Tour::wait(500);
  }
  static Ref<TaskVo> quest() { return TaskCenter::getIns()->getTaskByType(QUEST); }
  static void start() { TaskStartPanel::getIns()->start(quest(), CityPanel::getIns()); }
  // The first wait lets the cover close and the story appear, the second lets the story end and
  // the cover open. One call skips one story, so two waiting stories need two calls.
  static void skip() {
    Tour::wait(1500);
    Tour::tap("btn_skip");
    Tour::wait(1500);
  }
  // Space leads through the talk until an option can be tapped. The limit of 200 rounds of 250 ms
  // gives up after about 50 seconds, so a talk that hangs fails the test and doesn't block it.
  static void decline() {
    for (int i = 0; i < 200 && TaskStartPanel::getIns()->running(); ++i) {
      Tour::wait(250);
      Tour::key(Keys::SPACE);
      if (Tour::reachable("FenOptionItemUI")) Tour::tap("FenOptionItemUI");
    }
    Tour::wait(1000);
  }
  static void expectBackAt(const Ref<TRELPopPanel>& place) {
    EXPECT_EQ(PopCenter::getIns()->topPanel(), place);
    // An alpha of 0 means that the cover is fully open again.
    EXPECT_EQ(Blacker::getIns()->alpha, 0);
    EXPECT_FALSE(TaskStartPanel::getIns()->running());
  }
};

TEST_F(TaskStartPanelTest, OffersCanBeDeclinedAndStepsAdvanceOnlyOnce) {
  start();
  decline();
  EXPECT_FALSE(quest()->recieved);
  expectBackAt(CityPanel::getIns());

  start();
  start();  // a second tap while the cover closes
  skip();
  EXPECT_TRUE(quest()->recieved);
  // Accepting isn't a step yet: the doubled start accepts the quest once and leaves it at step 0.
  // The next start plays the first step.
  EXPECT_EQ(quest()->step, 0);

  start();
  skip();
  expectBackAt(CityPanel::getIns());
  EXPECT_EQ(quest()->step, 1);
  // Logs in anew to read the step from the server, which must have counted it once too.
  logIn("rich");
  EXPECT_EQ(quest()->step, 1);
}

TEST_F(TaskStartPanelTest, QuestsStayUsableWhenAnotherStoryInterrupts) {
  // The other story starts while the cover closes, and then while the quest's own story loads.
  for (int after : {0, 500}) {
    start();
    if (after) Tour::wait(after);
    StoryPanel::getIns()->start("sys_guide_7", done());
    // At 0 ms the other story replaces the quest's, so one skip is enough. At 500 ms both play,
    // and each needs its own skip.
    for (int stories = after ? 2 : 1; stories > 0; --stories) skip();
    expectBackAt(CityPanel::getIns());
    EXPECT_EQ(outcome(), "done");
    // The first round leaves the offer unaccepted, which lets the second round start the same
    // offer again.
    EXPECT_EQ(quest()->recieved, after > 0);
  }
}

TEST_F(TaskStartPanelTest, QuestStepsAndOtherStoriesPlayInTurn) {
  // The quest's step starts while the other story fades in, and then while the other story plays.
  for (int after : {200, 1500}) {
    StoryPanel::getIns()->start("sys_guide_1", done());
    Tour::wait(after);
    start();
    skip();
    EXPECT_EQ(outcome(), "done");
    skip();
    expectBackAt(CityPanel::getIns());
  }
  // The first round accepted the quest and the second completed step 0, so the step is now 1.
  EXPECT_EQ(quest()->step, 1);

  start();
  Tour::wait(1500);
  Tour::tap("btn_skip");
  StoryPanel::getIns()->start("sys_guide_1", done());  // while the cover closes after the step's story
  skip();
  EXPECT_EQ(outcome(), "done");
  expectBackAt(CityPanel::getIns());
}

TEST_F(TaskStartPanelTest, StepsWaitForInPlaceStoriesThatStartedFirst) {
  start();
  Tour::wait(200);
  StoryPanel::getIns()->startWithoutFades("sys_guide_1", done());
  // Ends the in-place story. The quest's own story must not have begun before that, and needs the
  // second skip.
  skip();
  EXPECT_EQ(outcome(), "done");
  skip();
  EXPECT_TRUE(quest()->recieved);
  expectBackAt(CityPanel::getIns());
}

TEST_F(TaskStartPanelTest, PopupsOpenedAtAStorysEndStayOnTop) {
  start();
  Tour::wait(1500);
  Tour::tap("btn_skip");
  showLevelUp(done());  // as if a monster had just grown up, which gives the keeper experience
  Tour::wait(1500);
  // The city has to come back under the popup, although the popup opened while the cover was still
  // closed.
  EXPECT_TRUE(CityPanel::getIns()->showing());
  Tour::tap("LevelUpPanel");
  EXPECT_EQ(outcome(), "done");
}

TEST_F(TaskStartPanelTest, FastTappingClosesTheRewardAndDoesntReachTheScreenBelow) {
  // The first round accepts the quest, the second completes its first step. The start below then
  // plays the step that ends with a reward.
  for (int steps = 0; steps < 2; ++steps) start(), skip();
  TaskCenter::getIns()->activityLockStatus("taskBuyEgg");
  // The place of the last tap on btn_skip, where a player who taps fast would go on tapping.
  Point place = Input::lastPointer().at;
  start();
  Tour::until("RewardShowPanel");
  for (int taps = 0; taps < 10; ++taps) Tour::tapAt(place), Tour::wait(300);
  EXPECT_FALSE(Tour::shows("RewardShowPanel"));
  // The cover still takes taps at this place, so none of the ten has reached the city below.
  EXPECT_EQ(Input::targetAt(place), Blacker::getIns());
}

TEST_F(TaskStartPanelTest, ARefusedStepOpensTheCoverAndChangesNothing) {
  start();
  skip();
  // Set after the quest was accepted, so the refusal hits the completion of step 0.
  server().failNext("taskService/taskCompleteStep", LocalServer::REFUSED);
  start();
  skip();
  EXPECT_EQ(quest()->step, 0);
  EXPECT_EQ(Blacker::getIns()->alpha, 0);
  EXPECT_TRUE(CityPanel::getIns()->showing());
  EXPECT_FALSE(TaskStartPanel::getIns()->running());
}

TEST_F(TaskStartPanelTest, RefusedAutomaticStepsStartAgainOnTheNextVisit) {
  logIn("1003001");
  server().failNext("taskService/taskCompleteStep", LocalServer::REFUSED);
  StoreGroundPanel::getIns()->popIn();
  skip();
  Tour::tap("DailyCheckPanel/btn_close");
  Tour::wait(1000);
  expectBackAt(StoreGroundPanel::getIns());
  EXPECT_TRUE(Tour::reachable("quest_1003001"));
  // Leaves the farm and returns to it, which starts the refused step again without a tap on the
  // quest.
  PosCenter::activity("bag");
  PosCenter::activity("farm");
  skip();
  EXPECT_EQ(TaskCenter::getIns()->getTaskByType("1003001")->step, 1);
}

TEST_F(TaskStartPanelTest, MarketOpensAfterItsQuestIsDeclined) {
  Tour::tap("btn_market");
  ASSERT_TRUE(TaskStartPanel::getIns()->running());
  decline();
  EXPECT_FALSE(quest()->recieved);
  expectBackAt(MarketPanel::getIns());
}

TEST_F(TaskStartPanelTest, ADoubleTapHandsInOnlyOneCommission) {
  // Counts accepted commissions whose items are in the bag but which haven't been handed in. The
  // hand-in lowers this number by one.
  auto waiting = [] {
    return std::ranges::count_if(Master->tasks, [](auto& task) {
      return task->type() == TaskType::LOOP_TASK && !task->canFinish() && task->stepVo->isStatusComplete();
    });
  };
  // Accepts commissions until two of them ask for items that the bag holds. This can take several days.
  for (int days = 0; waiting() < 2 && days < 9; ++days) {
    clock(86400);
    TaskCenter::getIns()->autoCheckResetLoopTask();
    waitForReplies();
    // Walks over a copy, so the loop stays valid if accepting a commission changes the list.
    for (int type : std::vector(Master->history->loopTask[1])) {
      TaskVo offer;
      offer.typeId = std::to_string(type);
      auto goal = offer.getStepVo(0);
      // Stops at two, because the test needs exactly two. Commissions that ask for no items or for
      // missing ones can't be handed in at once and are passed over.
      if (waiting() == 2 || !goal->requiresItems() || !goal->isStatusComplete()) continue;
      TaskCenter::getIns()->getLoopTask(offer.typeId, 1, done(), refused());
      waitForReplies();
    }
  }
  ASSERT_EQ(waiting(), 2);
  CityPanel::getIns()->goTo(XiehuiPanel::getIns());
  Tour::wait(350);
  Point place = Tour::place("list_npc/quest_" + Master->tasks.back()->typeId);
  // The second tap comes 200 ms after the first and must be ignored, so one commission still
  // waits. The third comes another 550 ms later and hands it in.
  for (int wait : {200, 550}) {
    Tour::tapAt(place);
    Tour::wait(wait);
    EXPECT_EQ(waiting(), 1);
  }
  Tour::tapAt(place);
  EXPECT_EQ(waiting(), 0);
}
