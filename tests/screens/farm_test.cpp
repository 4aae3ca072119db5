/*
 * Plays the ranch, hatchery and room screens as a keeper would, with taps, drags and jumps of the
 * clock, and checks both the display and the keeper's record in Master. The tests bring the record
 * into the state they need, then open a screen, since tutorials and buttons depend on what the
 * record holds at that moment. The screens are mostly shared instances that outlive a visit, so
 * tests that go through several rounds or logins close them in between. Waits stand between the
 * steps because panels, monsters and scrolling grounds take time to move, and some are short on
 * purpose, to act in the middle of a movement.
 */
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/random_event_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/farm/stack_view.h"
#include "runtime/display/input.h"
#include "runtime/system/application.h"
#include "screens/farm/add_stack_panel.h"
#include "screens/farm/egg_select_panel.h"
#include "screens/farm/farm_event.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/stack_ground.h"
#include "screens/farm/stack_ground_panel.h"
#include "screens/farm/store_ground.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/rooms/room_list_panel.h"
#include "screens/rooms/room_select_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/team/team_panel.h"
#include "story/story_panel.h"
#include "support/log_lines.h"
#include "support/session.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/pop_center.h"

namespace {
// The default gives a panel time to finish opening or closing. Tests pass a shorter time when the
// next step has to fall into the movement.
void tapAndWait(const std::string& path, int ms = 700) {
  Tour::tap(path);
  Tour::wait(ms);
}
}  // namespace

// Starts with the keeper "evening". Tests that need more slots, money or another stage of the game
// log in again as someone else.
struct FarmScreens : ScreenSession {
  FarmScreens() : ScreenSession("evening") {}
  static void open(const Ref<TRELPopPanel>& screen) {
    // This is shared between visits, so it is set before each opening to give the tests the same
    // start whatever was opened earlier.
    FarmGrounds::getIns()->firstIn = false;
    screen->popIn();
    Tour::wait(700);
  }
  static void hold(const char* quest, int step) {  // makes this the keeper's only quest
    // The whole list is replaced, so that no second quest can bring up a tutorial of its own.
    Master->tasks = {TaskCenter::getTaskByTaskData(Value::object({{"id", 1}, {"typeId", quest}, {"curStep", step}}))};
  }
  // Taps the middle of the place the tutorial points at: a target at x 100 with a width of 40 is
  // tapped at 120. If there is no pointer, the assertion leaves only this helper and marks the
  // test as failed, while the test itself goes on.
  static void followPointer(int ms = 2500) {
    auto place = GuideDriver::getIns()->targetRect();
    ASSERT_TRUE(place);
    Tour::tapAt({place->x + place->width / 2, place->y + place->height / 2});
    Tour::wait(ms);
  }
};

TEST_F(FarmScreens, RanchReusesItsGroundsUntilTheNextLogin) {
  open(StoreGroundPanel::getIns());
  // A weak reference lets the test see whether the ground still exists without keeping it alive.
  Weak<StoreGround> first = StoreGroundPanel::ground();
  // This refers to the ground's own list, so it follows monsters that come and go. It must not be
  // used after the login below, when the ground is gone.
  auto& views = first.lock()->groundArea->monsters;
  EXPECT_FALSE(Tour::shows("btn_prev"));
  tapAndWait("btn_next");
  // The second ground has no next one, so there are two. The first has left the stage but must
  // still exist.
  EXPECT_FALSE(Tour::shows("btn_next") || first.lock()->inStage());
  tapAndWait("btn_prev");
  // The same object has to return, not an equal one. The test stops here otherwise, because views
  // belongs to the first ground.
  ASSERT_EQ(StoreGroundPanel::ground(), first.lock());

  MonsterCenter::getIns()->moveMonFromRoom(views.back()->vo->id, Master->rooms[1]->id);
  Tour::wait(100);
  EXPECT_EQ(views.size(), 7u);
  EXPECT_EQ(Tour::text("ui_farminfo/text_num"), "7/8");
  auto gained = views.back()->vo->clone();
  // The copy would otherwise share its id with a monster that still lives here.
  gained->id = 0;
  MonsterCenter::getIns()->getLocalMonster(gained);
  Tour::wait(100);
  EXPECT_EQ(views.size(), 8u);
  EXPECT_EQ(Tour::text("ui_farminfo/text_num"), "8/8");

  // The visit ends on the second ground. After the login the old grounds must be released, while
  // the second room remains the current one.
  tapAndWait("btn_next");
  PopCenter::getIns()->closeAll(true);
  logIn("evening");
  EXPECT_TRUE(first.expired());
  EXPECT_EQ(FarmGrounds::getIns()->cur(), Master->rooms[1]);
}

TEST_F(FarmScreens, RoomPickerCountsMovingMonstersAndSendsTheChoice) {
  StackCenter::getIns()->autoFillEggToStack();
  waitForReplies();
  clock(86400);
  Tour::wait(3000);
  auto grown = StackCenter::getIns()->getMonsterCanFromStack();
  // Two monsters are needed: one moves to a room, the other is left without a choice. The checks
  // at the end use both by index.
  ASSERT_EQ(grown.size(), 2u);
  PopCenter::getIns()->closeAll(true);
  auto room = Master->rooms[1];
  int before = room->curNum();
  RoomSelectPanel::getIns()->modePushMon(grown, done());
  RoomSelectPanel::getIns()->popIn();
  Tour::wait(400);
  tapAndWait("RoomSliderListItem#1");  // this room is full
  // The wait is short so that the next two steps happen while the monster's picture is still on
  // its way.
  tapAndWait("RoomSliderListItem#2", 100);
  // The monster counts from the moment of the choice: with 5 in the room before, the row shows 6/8
  // at once.
  EXPECT_EQ(Tour::text("RoomSliderListItem#2/text_num"), std::to_string(before + 1) + "/8");
  tapAndWait("RoomSelectPanel/btn_close");  // ignored: the monster's picture is still moving to the room
  // The callback hasn't been called yet, so the first tap on the close button had no effect. The
  // same tap works once the movement is over.
  EXPECT_EQ(outcome(), "");
  tapAndWait("RoomSelectPanel/btn_close");
  EXPECT_EQ(outcome(), "done");
  EXPECT_EQ(grown[0]->roomId, room->id);
  // No room was chosen for the second monster, so closing the picker leaves it in its nest.
  EXPECT_EQ(grown[1]->process, MonsterProcess::IN_STACK);
}

TEST_F(FarmScreens, GrownMonstersAreShownBeforeBeingMovedOrSold) {
  auto grown = StackCenter::getIns()->getStackMonsters().at(0);
  // The clock moves by exactly the time that is left. The monster is then grown in the record,
  // while no screen has shown it yet.
  clock(grown->timeToComplete());
  ASSERT_EQ(grown->mode, MonsterVo::GROWN);
  open(StackGroundPanel::getIns());
  auto nest = StackGroundPanel::ground()->groundArea->getStackByMid(grown->id);
  auto tell = [](const char* activity) { Application::getIns()->dispatchEvent(Event(activity)); };
  tell(Event::DEACTIVATE);
  // This time passes in the background. A birth that played now would be missed by the player.
  Tour::wait(2000);
  tell(Event::ACTIVATE);
  Tour::wait(500);
  EXPECT_EQ(nest->curmode, StackViewUI::EGG) << "the birth wasn't shown while the app was in the background";
  // Automatic selling must leave this monster alone as long as its birth hasn't been seen.
  EXPECT_FALSE(MonsterCenter::getIns()->autoSell());
  // The first tap only shows the birth. The picker opens on the second, when the nest already
  // displays the grown monster.
  tapAndWait("btn_get");
  EXPECT_FALSE(Tour::shows("RoomSelectPanel"));
  EXPECT_EQ(nest->curmode, StackViewUI::GROWN);
  Tour::tap("btn_get");
  Tour::until("RoomSelectPanel");
}

TEST_F(FarmScreens, CollectingFirstScrollsToUnseenNewMonsters) {
  logIn("rich");
  // The slots are bought one at a time, and each reply is awaited before the next request.
  for (int position = 4; position < 8; ++position) StackCenter::getIns()->buyStack(position), waitForReplies();
  StackCenter::getIns()->autoFillEggToStack();
  waitForReplies();
  clock(86400);
  auto grown = StackCenter::getIns()->getMonsterCanFromStack();
  ASSERT_EQ(grown.size(), 7u);
  // This reads the monsters' present state at each call, so the same count can be compared between
  // the steps.
  auto unseen = [&] { return std::ranges::count_if(grown, &MonsterVo::unseen); };
  open(StackGroundPanel::getIns());
  tapAndWait("btn_sell");
  EXPECT_FALSE(Tour::shows("TRELYesNoPanel"));
  // Instead of asking about a sale, the first tap has scrolled on. Of the seven monsters five have
  // now been seen.
  EXPECT_EQ(unseen(), 2);
  StackGroundPanel::ground()->draglock(true);
  tapAndWait("btn_sell");
  tapAndWait("TRELYesNoPanel/lbtn_no");  // a tutorial that locks the ground doesn't block this button
  StackGroundPanel::ground()->draglock(false);
  // The last two are shown by this tap, so the picker waits for one more.
  tapAndWait("btn_get", 1500);
  EXPECT_FALSE(Tour::shows("RoomSelectPanel"));
  EXPECT_EQ(unseen(), 0);
  Tour::tap("btn_get");
  Tour::until("RoomSelectPanel");
  // Tests whether the first nest's own origin lies within the safe area of the stage. The nest is
  // looked up anew at each call, so the result follows the scrolling.
  auto nestInSight = [] {
    auto& nest = *StackGroundPanel::ground()->groundArea->stacks[0];
    return Stage::getIns()->safeArea.contains(nest.toStage({}));
  };
  // The ground is still scrolled to the monsters shown last. The same test after the picker closes
  // proves that it has moved back.
  EXPECT_FALSE(nestInSight());
  // The monsters are spread over four rooms, with a wait after each choice so that one movement
  // ends before the next begins.
  for (int i = 1; i < 5; ++i) tapAndWait("RoomSliderListItem#" + std::to_string(i), 800);
  tapAndWait("RoomSelectPanel/btn_close", 1500);
  EXPECT_FALSE(Tour::shows("RoomSelectPanel"));
  EXPECT_TRUE(nestInSight());
}

TEST_F(FarmScreens, PopupWorksAgainAfterARefusedPurchase) {
  auto popup = make<AddStackPanel>(2);
  size_t slots = Master->stacks.size();
  open(popup);
  server().failNext("stackService/stackOpen", LocalServer::REFUSED);
  // Both rounds make the same taps. The first request is refused, so the popup stays open and no
  // slot is added. The second succeeds in the same popup, which closes with one slot more.
  for (bool refused : {true, false}) {
    tapAndWait("btn_keadd");
    tapAndWait("TRELYesNoPanel/lbtn_yes");
    // A message may lie over the popup. It has to be closed, or the next round couldn't reach the
    // buttons.
    if (Tour::shows("TRELYesPanel")) tapAndWait("TRELYesPanel/lbtn_yes");
    EXPECT_EQ(popup->showing(), refused);
    EXPECT_EQ(Master->stacks.size(), refused ? slots : slots + 1);
  }
}

TEST_F(FarmScreens, TheTutorialLeadsAnEggIntoTheFirstSlot) {
  // The tutorial's step and its list of finished parts are set before the screen opens, since
  // opening is what starts the tutorial.
  Master->history->guide_main = GMain::stackMon2;
  Master->history->guide_record.clear();
  StackGroundPanel::ground()->x -= 600;  // the last visit has left the slot out of sight
  open(StackGroundPanel::getIns());
  for (int dx : {30, -200}) {  // both movements count as drags, so the nest doesn't open
    Tour::drag("stack_0", dx, 0);
    Tour::wait(500);
  }
  tapAndWait("stack_1");
  EXPECT_TRUE(PopCenter::getIns()->topPanel() == StackGroundPanel::getIns()) << "the tutorial is about the other nest";
  // This taps the place the pointer shows, which the scrolled ground must have brought back into
  // sight. The second call below confirms the next target.
  followPointer();
  Tour::key(Keys::BACK);  // ignored, like taps outside the pointer's target
  Tour::wait(1000);
  followPointer();
  EXPECT_EQ(StoryPanel::getIns()->curScript(), "sys_guide_2");
  StoryPanel::skip();
  Tour::wait(3000);
  // The step moves on once the story has been skipped and the egg lies in its slot. The pointer
  // checked below then leads to the next action.
  EXPECT_EQ(Master->history->guide_main, GMain::stackMon5);
  EXPECT_EQ(StackCenter::getIns()->getStackMonsters().size(), 2u);
  EXPECT_TRUE(GuideDriver::getIns()->targetRect());
}

TEST_F(FarmScreens, SwipingOverNestsStartsNoTutorial) {
  Master->history->guide_main = GMain::getFirstTask;
  Master->history->guide_record.clear();
  open(StackGroundPanel::getIns());
  // The tutorial opens the egg picker, which is closed without a choice. The swipe afterwards must
  // not count as a tap that brings the pointer back.
  followPointer();
  tapAndWait("EggSelectPanel/btn_close");
  Tour::drag("stack_0", 40, 0);
  Tour::wait(500);
  EXPECT_FALSE(GuideDriver::getIns()->targetRect());
}

TEST_F(FarmScreens, TutorialFillsTheTeamBeforeLeadingToTown) {
  logIn("new");
  Master->history->passTask["1001001"] = true;
  Master->history->guide_main = GMain::goCity0;
  open(StoreGroundPanel::getIns());
  // The saved step would lead to town, but this keeper's team isn't ready. Opening the ranch has
  // to put the tutorial on the step that fills the team.
  EXPECT_EQ(Master->history->guide_main, GMain::addMonToTeam2);
}

TEST_F(FarmScreens, TwoFingersOnTwoNestsOpenOnePicker) {
  logIn("rich");
  open(StackGroundPanel::getIns());
  Tour::wait(1000);
  // The finger stays down here, and the picker opens before it is lifted.
  Tour::press("stack_0");
  EggSelectPanel::getIns()->popIn();  // as a touch on another nest does
  Tour::wait(500);
  // Collecting starts just before the release, so that the log holds nothing but what the release
  // causes.
  LogLines log;
  Tour::release();
  EXPECT_EQ(log.text(), "");
  EXPECT_TRUE(Tour::shows("EggSelectPanel"));
}

TEST_F(FarmScreens, ATouchInterruptedByAPhoneCallOpensNothing) {
  logIn("rich");
  auto expectNothing = [](const std::string& place) {
    // The top panel is noted before the touch. A cancelled touch that still counted as a tap would
    // put another panel above it.
    auto top = PopCenter::getIns()->topPanel();
    Tour::press(place);
    Input::cancelPointers();
    Tour::wait(500);
    EXPECT_EQ(PopCenter::getIns()->topPanel(), top) << place;
  };
  open(StackGroundPanel::getIns());
  Tour::wait(1000);
  expectNothing("stack_0");
  TeamPanel::getIns()->modeBattleTeam();
  TeamPanel::getIns()->popIn();
  Tour::wait(500);
  expectNothing("TeamPanel/item_1");
}

TEST_F(FarmScreens, HatcheryTutorialWorksWithOneOrNoSlot) {
  // One slot tests a tutorial whose usual first place is missing, and none tests a tutorial
  // without any target. The login in each round brings back the slots that the previous round
  // removed.
  for (size_t slots : {1, 0}) {
    PopCenter::getIns()->closeAll(true);
    logIn("evening");
    Master->stacks.resize(slots);
    // The remaining slot is emptied and given position 4, so the tutorial can't find it by
    // expecting the first position.
    for (auto& stack : Master->stacks) stack->position = 4, stack->monsterId = 0;
    Master->history->guide_main = GMain::stackMon2;
    Master->history->guide_record.clear();
    open(StackGroundPanel::getIns());
    Tour::wait(1000);
    auto target = GuideDriver::getIns()->targetRect();
    // With one slot there must be a pointer, with none there must be no pointer. The test stops on
    // a mismatch, as the target is used below.
    ASSERT_EQ(target != nullptr, slots > 0);
    if (!target) continue;
    Tour::tapAt({target->x + target->width / 2, target->y + target->height / 2});
    Tour::wait(1000);
    EXPECT_TRUE(Tour::shows("EggSelectPanel"));
  }
}

TEST_F(FarmScreens, KeepersWithoutARoomCanBuyTheFirst) {
  Master->rooms.clear();
  Master->history->passTask["1001011"] = true;
  open(StoreGroundPanel::getIns());
  // The display of the room and both arrows need a room, so none of them may appear.
  EXPECT_FALSE(Tour::shows("ui_farminfo") || Tour::shows("btn_prev") || Tour::shows("btn_next"));
  // These are the taps of a purchase in order: the room list, its add button, the price, the
  // confirmation, and then both panels are closed from the top down.
  for (auto button : {"btn_farmManage", "RoomListPanel/btn_add", "AddRoomPanel/btn_keadd", "TRELYesNoPanel/lbtn_yes",
                      "AddRoomPanel/btn_close", "RoomListPanel/btn_close"})
    tapAndWait(button, 1000);
  // The new room becomes the current one without opening the ranch again. If nothing was bought,
  // at() throws.
  EXPECT_EQ(FarmGrounds::getIns()->cur(), Master->rooms.at(0));
  EXPECT_EQ(Tour::text("ui_farminfo/text_id"), "1");
}

TEST_F(FarmScreens, TutorialsStartWithTheirQuestsConversation) {
  struct Lesson {
    const char* quest;
    int step;
    const char* other;  // key of the other quest's tutorial, which the test marks as finished
    std::string talk;
  };
  Master->history->passTask["1001011"] = true;
  // The expected script is made of the quest and its step: quest 1001012 at step 1 gives
  // "task_1001012_1".
  for (auto& lesson : {Lesson{"1001012", 1, GSub::FIRST_FAIL3, "task_1001012_1"},
                       Lesson{"2001001", 2, GSub::OPEN_BUILD, "task_2001001_2"}}) {
    // The list is replaced in each round, so the tutorial finished in the previous round doesn't
    // count as finished here.
    Master->history->guide_record = {GSub::FIRST_FAIL2, lesson.other};
    hold(lesson.quest, lesson.step);
    open(StoreGroundPanel::getIns());
    Tour::wait(1000);
    EXPECT_EQ(StoryPanel::getIns()->curScript(), lesson.talk);
    StoryPanel::skip();
    Tour::wait(2000);
    // The ranch has to close, because the second conversation starts when it opens.
    StoreGroundPanel::getIns()->showOut();
    Tour::wait(1000);
  }
}

TEST_F(FarmScreens, RebuildingTutorialContinuesAfterItsMenuWasClosed) {
  Master->history->passTask["1001011"] = true;
  // The tutorial runs only while this entry is missing from the finished ones.
  Master->history->guide_record.erase(GSub::BUILD_OVER);
  hold(GQuest::BUILD, 1);
  open(RoomListPanel::getIns());
  followPointer(700);
  tapAndWait("RoomSliderListItem#2");  // outside the menu and the pointer's target
  EXPECT_FALSE(Tour::shows("ui_menu"));
  // The pointer has returned to the button and this opens the menu a second time, so that it can
  // be closed in another way.
  followPointer(700);
  tapWhileWaiting();
  EXPECT_FALSE(Tour::shows("ui_menu"));
  // The first of these two calls opens the menu again, and the second follows the pointer to the
  // entry that leads to the editor.
  followPointer(700);
  followPointer(700);
  EXPECT_TRUE(Tour::shows("RoomEditPanel"));
}

TEST_F(FarmScreens, SellingTutorialEndsOnceAMonsterIsSold) {
  Master->history->guide_record.erase(GSub::SELL_MON3);
  hold(GQuest::BUY_AND_SELL, GQuest::SELLING_STEP + 1);
  // The sale at the end of the first round is what the second one checks: the tutorial opens the
  // monster's view before it and no longer afterwards.
  for (bool sent : {false, true}) {
    PopCenter::getIns()->closeAll(true);
    open(StoreGroundPanel::getIns());
    EXPECT_EQ(Tour::shows("MonsterViewPanel"), !sent);
    MonsterCenter::getIns()->sellMonsters(
        {MonsterCenter::getIns()->getMonByType(GQuest::SOLD_SPECIES, 1, 2, MonsterProcess::IN_ROOM, true)});
    waitForReplies();
  }
}

TEST_F(FarmScreens, FarmEventsGiveTheirRewardUnlessAlreadyOver) {
  open(StoreGroundPanel::getIns());
  Tour::wait(12000);  // the game requests the event when no other request is waiting
  // The game must have received an event by itself before the test starts some of its own.
  ASSERT_TRUE(Master->randomEvent.contains(RandomEventType::FARM_TIMER_NAME));
  // Starts a chosen event directly, so the result doesn't depend on which one the server sends.
  auto start = [](const char* event) {
    FarmEvent::getIns()->startEvent(RandomEventVo(event), StoreGroundPanel::getIns());
    Tour::wait(2000);
  };
  start("101");
  // The announcement says that the event has changed, and the open picture has to close.
  announce(QELEvent::RANDOM_EVENT_CHANGE);
  Tour::wait(500);
  EXPECT_FALSE(Tour::shows("FarmEventImgPanel"));

  start("117");
  // Here the announcement comes while the story is still running. The event is over by the time
  // the story ends, so no reward may follow.
  announce(QELEvent::RANDOM_EVENT_CHANGE);
  StoryPanel::skip();
  Tour::wait(2500);
  EXPECT_FALSE(Tour::shows("RewardShowPanel"));

  // Without an announcement the event stays valid. The ranch steps aside for the story and then
  // returns together with the reward.
  start("115");
  EXPECT_FALSE(StoreGroundPanel::getIns()->showing());
  StoryPanel::skip();
  Tour::wait(2500);
  EXPECT_TRUE(StoreGroundPanel::getIns()->showing());
  EXPECT_TRUE(Tour::shows("RewardShowPanel"));
}

TEST_F(FarmScreens, MonstersWaitUntilTheirMenuCloses) {
  open(StoreGroundPanel::getIns());
  auto& views = StoreGroundPanel::ground()->groundArea->monsters;
  while (views.size() > 2) StoreGroundPanel::ground()->groundArea->removeMonster(views.back());
  // Two monsters are enough: the one that is tapped and one that shows how the rest behave.
  auto view = views[0], other = views[1];
  // The name gives the monster a path by which taps and drags can find it.
  view->name = "chosen";
  other->moveTo(100, 900);
  view->moveTo(610, 700);
  // The wait is too short for the menu to settle, so the drag begins during the movement. From 610
  // it should lead to about 310, well below the 400 that is checked.
  tapAndWait("chosen", 100);
  Tour::drag("chosen", -300, 0);  // while the monster is still moving towards its menu
  Tour::wait(500);
  EXPECT_LT(view->x, 400);
  // The monster starts from the same place near the edge, this time with enough time to follow its
  // menu.
  view->moveTo(610, 700);
  tapAndWait("chosen", 3000);
  EXPECT_TRUE(view->selecting && Tour::shows("MonMenuUI"));
  EXPECT_LT(view->x, 500);  // the monster has followed its menu away from the edge
  EXPECT_NEAR(view->y, 700, 5);
  // The others fade while the menu is open. The tolerance allows for rounding of the decimal
  // value.
  EXPECT_NEAR(other->alpha, 0.3, 0.01);
  StoreGroundPanel::ground()->pause();  // as a story does that begins while the menu is open
  tapAndWait("mc_bg");
  // Closing the menu must undo everything even on a paused ground: the selection, the face and the
  // fading of the other monster.
  EXPECT_FALSE(view->selecting || view->curface == 2 || Tour::shows("MonMenuUI"));
  EXPECT_EQ(other->alpha, 1);

  Tutorial::point(*StoreGroundPanel::getIns(), Tour::need("btn_stackGround"));
  Tour::wait(100);
  tapAndWait("chosen");
  EXPECT_FALSE(Tour::shows("MonMenuUI")) << "the menu doesn't open, because the tutorial blocks taps on its buttons";
}
