// Places under the main menu, the tutorial's pointer, and grounds that can be dragged.
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/boss_vo.h"
#include "game/model/history_vo.h"
#include "game/model/npc_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/clip.h"
#include "runtime/display/input.h"
#include "runtime/text/text_field.h"
#include "screens/boss/boss_stage_panel.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/mine/loop_stage_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/drag_glide.h"
#include "screens/shared/places/hub_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/stages/stage_family_panel.h"
#include "screens/stages/stage_panel.h"
#include "screens/stages/wild_panel.h"
#include "support/session.h"
#include "ui/controls/text_scroller.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"

namespace {
// Stretches a bitmap of one pixel to the wanted size. The size is set on the picture inside, so
// the holder keeps a scale of 1 and tests can move it freely.
Ref<VuSprite> slab(double width, double height) {
  auto holder = make<VuSprite>();
  auto picture = holder->addChild(make<BitmapView>(make<Bitmap>(1, 1, false, 0xFF69B34C)));
  picture->width(width);
  picture->height(height);
  return holder;
}

struct Place : HubPanel {
  void created() override {
    HubPanel::created();
    // Gives the scenery its three scales. The fade test relies on the first being below 1, because
    // it checks that an entering place is still smaller than its final size.
    zooms = {{scenery, 0.95, 1, 1.05}};
  }
  // The name "nowhere" is the one that a Crowd must use to put people here.
  void init() override { enter(MenuLayout::STORE_GROUND, "nowhere"); }
};

// Puts `count` people at a place while a Crowd exists. Those of the tables are removed, because they appear at random.
struct Crowd {
  // The member `usual` is initialised before this body runs, so the table is already empty when
  // the new people are added. A count of 6 adds exactly six entries, and 0 adds none.
  Crowd(const std::string& place, int count) {
    while (count-- > 0) {
      auto npc = Table::npc_position.emplace_back(make<PositionNPC>());
      npc->npc = "snowman";
      npc->position = place;
      npc->random = 1;
    }
  }
  // Restoring the table in the destructor also covers a test that a failed ASSERT ends early.
  ~Crowd() { Table::npc_position = usual; }
  std::vector<Ref<PositionNPC>> usual = std::exchange(Table::npc_position, {});
};

bool pointing() { return GuideDriver::getIns()->targetRect(); }
}  // namespace

// Opens a place before the test body starts. The session is the base class and `place` a member
// with an initialiser, so both exist when the constructor calls popIn. The wait lets the opening
// animation finish.
struct HubTest : ScreenSession {
  HubTest() : ScreenSession("evening") {
    place->popIn();
    Tour::wait(400);
  }
  Ref<Place> place = make<Place>();
};

TEST_F(HubTest, StaminaRegeneratesOnlyWhileAPlaceShowsTheMenu) {
  auto next = make<Place>();
  next->popIn();
  place->showOut();  // closes only now, after `next` has taken over the menu
  Tour::wait(400);
  EXPECT_FALSE(place->stage());
  // The place that closes late must not take the menu away from the one that now shows it.
  EXPECT_EQ(MainMenu::getIns()->parent(), next.get());

  Master->ti = 0;
  // Emptying the stamina and moving its time back by 600 makes some of it due, so a little more
  // than a second is enough to see it added.
  Master->timeTi -= 600;
  Tour::wait(1100);
  EXPECT_GT(Master->ti, 0);

  next->showOut();
  Master->ti = 0;
  Master->timeTi -= 600;
  // Nothing may happen this time, so the wait is about twice as long as the one that sufficed
  // above.
  Tour::wait(2100);
  EXPECT_EQ(Master->ti, 0);
}

TEST_F(HubTest, PlaceIsFullyVisibleAfterAnInterruptedFade) {
  auto other = make<Place>();
  place->goTo(other, HubPanel::Way::IN);
  Tour::wait(100);
  // After 100 ms the fade is still under way. These two checks make sure that the next change of
  // place really interrupts it.
  EXPECT_LT(other->scenery->scaleY, 1);
  EXPECT_LT(other->scenery->alpha, 1);
  EXPECT_EQ(MainMenu::getIns()->alpha, 1);
  other->goTo(place, HubPanel::Way::OUT);
  Tour::wait(100);
  place->goTo(other);
  Tour::wait(400);
  // A default matrix is the identity, so neither scale nor offset of the interrupted fade may be
  // left over.
  EXPECT_EQ(other->scenery->matrix(), Matrix());
  EXPECT_EQ(other->scenery->alpha, 1);
  // If this flag stayed off after the interruption, the place would look normal, but its children
  // would ignore taps.
  EXPECT_TRUE(other->childrenTakeTaps);
  EXPECT_FALSE(place->stage());
}

TEST_F(HubTest, CharacterCardsStayVisibleWhenPlacesChangeQuickly) {
  for (int i = 0; i < 3; ++i) {
    // The next place follows after 100 ms, well before the 400 ms that other tests allow for an
    // opening. The cards are therefore interrupted while they are still changing.
    make<Place>()->popIn();  // on top of the previous place, which stays open
    Tour::wait(100);
  }
  Tour::wait(1000);
  EXPECT_EQ(MainMenu::getIns()->ui->talkers()->alpha, 1);
}

TEST_F(HubTest, CharactersAtTheCourtAppearBelowTheEggMachine) {
  auto court = StageCenter::getIns()->getStage("02h1");
  // The crowd has to exist before the court opens, so that the list of characters is filled from
  // it.
  Crowd crowd(court->place(), 1);
  StageFamilyPanel::of(court)->popIn();
  Tour::wait(1000);
  // Measures in the coordinates of the stage, because the two nodes have different parents and
  // their own positions can't be compared.
  auto where = [](const std::string& path) { return Tour::need(path)->bounds(Stage::getIns().get()); };
  // Checks only that the character is below the egg machine. The distance depends on the height of the screen.
  EXPECT_GT(where("list_npc/NPCSliderListItem").y, where("StageLnpPanel/btn_gacha").bottom());
}

TEST_F(HubTest, CharacterCardsScrollByOnceAndThenShrink) {
  Crowd crowd("nowhere", 6);
  // The fixture opened the place before the crowd existed, so the list has to be filled again.
  MainMenu::getIns()->updateNpcList();
  auto list = MainMenu::getIns()->ui->list_npc;
  auto width = [&] { return list->items.front()->bounds(Stage::getIns().get()).width; };
  // The list starts at its far end and moves back to 0 by itself, which shows the keeper the
  // characters one after another.
  EXPECT_EQ(list->process_value(), list->process_max());
  Tour::wait(1100);
  EXPECT_EQ(list->process_value(), 0);
  double near = width();
  Tour::wait(1000);
  // The cards shrink to 85 percent, so a card 200 wide ends at about 170. The width is measured on
  // the stage in order to include the scale of the parents.
  EXPECT_NEAR(width(), 0.85 * near, 1);

  MainMenu::getIns()->updateNpcList();
  Tour::wait(200);
  // The drag comes 200 ms after the restart, while the list is still moving by itself. Without the
  // stop, the list would be back at 0 after the following second, as it was above.
  Tour::drag("list_npc", 0, -60);
  Tour::wait(1000);
  EXPECT_GT(list->process_value(), 0) << "a drag stops the automatic movement of the list";
}

TEST_F(HubTest, StagesClosingAtMidnightLeaveOpenDialogsUsable) {
  MasterCenter::getIns()->goCity(1);
  StagePanel::getIns()->curstage = StageCenter::getIns()->getStage("0101");
  StagePanel::getIns()->popIn();
  Alert::yes("", "a dialog is open");
  Tour::wait(400);
  // Both variables are copies of the row. `usual` keeps the original, so that it can be put back
  // after the changed copy has replaced it.
  auto usual = Table::stage_info.get("0101"), closed = usual;
  closed.closed = true;
  Table::stage_info.put("0101", closed);
  announce(QELEvent::DAY_CHANGE);
  // Code that runs within the announcement sees the closed stage. Afterwards the row is normal
  // again, and a failure further down can't leave it closed for other tests.
  Table::stage_info.put("0101", usual);
  Tour::until("TRELYesPanel/lbtn_yes");
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::wait(400);
  // The button must be reachable and not just visible. This also shows that no cover has stayed
  // behind after the dialog.
  EXPECT_TRUE(Tour::reachable("WildPanel/btn_city"));
}

TEST_F(HubTest, ReturnsToTheMapIfTheStageClosedMeanwhile) {
  // Waits for a node before tapping it, because the steps of this path appear one after another.
  auto next = [](const std::string& path) {
    Tour::until(path);
    Tour::tap(path);
  };
  MasterCenter::getIns()->goCity(1);
  StagePanel::getIns()->curstage = StageCenter::getIns()->getStage("0101");
  StagePanel::getIns()->popIn();
  next("StagePanel/btn_start");
  next("BattleStartTipUI");
  Tour::wait(1500);
  // The stage closes after the battle has begun. It was open when the keeper entered, and is
  // closed when the battle returns to it.
  auto usual = Table::stage_info.get("0101"), closed = usual;
  closed.closed = true;
  Table::stage_info.put("0101", closed);
  for (auto path : {"btn_pause", "btn_escape", "TRELYesNoPanel/lbtn_yes", "mc_continue"}) next(path);
  Tour::until("WildPanel/btn_city");
  Tour::wait(1000);
  // Unlike in the test above, the stage has to stay closed until the map is open, because the way
  // back from the battle runs through several taps.
  Table::stage_info.put("0101", usual);
  EXPECT_EQ(Tour::text("WildPanel/ui_top/text_name"), "麦穗镇地区");
}

TEST_F(HubTest, BossScreenWorksWhileHitPointsAreRequested) {
  clock(86400);
  Tour::wait(12000);  // the game sends requests of its own on a new day
  BossCenter::getIns()->getBossList(done());
  waitForReplies();
  auto lair = BossStagePanel::getIns();
  lair->curVo = BossCenter::getIns()->bossData.front();
  lair->popIn();
  // The reply is held back, so the screen opens and keeps running while its request is unanswered.
  server().failNext("worldBossService/queryCurrentBossHp", LocalServer::HELD);
  Tour::wait(11500);
  EXPECT_TRUE(Tour::reachable("BossStagePanel/btn_close"));
  // The refusal is armed before the held reply is released. A further request for the hit points
  // would use it up, so a failure that is still pending at the end proves that none was sent.
  server().failNext("worldBossService/queryCurrentBossHp", LocalServer::REFUSED);
  server().release();
  waitForReplies();
  EXPECT_TRUE(server().failurePending()) << "the health was requested again meanwhile";
}

TEST_F(HubTest, OnlyTheFinalHitShowsTheVictoryMessage) {
  // The boss has LEFT hit points when the hunt begins. The rivals take them within five minutes. HIT is the keeper's
  // damage.
  constexpr int LEFT = 60'000, HIT = 100'000;
  // After one minute the boss still has hit points, and the keeper's hit takes the last of them.
  // After ten minutes the rivals have already taken the 60,000, so the same hit comes too late.
  for (int minutes : {1, 10}) {
    logIn("rich");
    auto center = BossCenter::getIns();
    center->getBossList(done());
    waitForReplies();
    auto drum = center->getBossByBossId("1001");
    // The average damage per second since the hunt opened. It must not be 0, because the next line
    // divides by it.
    double pace = (drum->totalHp - drum->currentHp) / double(TimeCenter::timestamp() - drum->startTime);
    // Moves the clock to the moment when LEFT hit points remain. At a pace of 100 per second and
    // 560,000 hit points, 500,000 have to go, which takes 5000 seconds.
    clock(int64_t((drum->currentHp - LEFT) / pace));
    center->startBoss("1001", done());
    waitForReplies();
    clock(60 * minutes);
    // This result is dropped. The one that matters is read after endBoss.
    outcome();
    center->endBoss("1001", HIT, Value::object({{"win", true}}), done());
    waitForReplies();
    ASSERT_EQ(outcome(), "done");
    // The hit points are below zero in both rounds, so they alone can't tell who struck the final
    // blow.
    ASSERT_LT(drum->currentHp, 0);
    auto lair = BossStagePanel::getIns();
    lair->curVo = drum;
    lair->popIn();
    auto words = std::dynamic_pointer_cast<Clip>(Tour::need("BossStagePanel/mc_lulled"));
    bool told = false;
    // Samples the clip for four seconds and remembers whether it ever left its first frame,
    // because the message may be over before the last sample.
    for (int i = 0; i < 40; ++i) Tour::wait(100), told = told || words->currentFrame() > 1;
    EXPECT_EQ(told, minutes == 1);
    PopCenter::getIns()->closeAll(true);
    clock(20 * 3600);  // continues with the next day's boss
  }
}

TEST_F(HubTest, MapShowsTheBossThatFollowsABeatenOne) {
  BossCenter::getIns()->getBossList(done());
  waitForReplies();
  auto drum = BossCenter::getIns()->getBossByBossId("1001");
  // Advances to the last twentieth of the boss's hours. By then, rival keepers have beaten it.
  clock(drum->endTime - (drum->endTime - drum->startTime) / 20 - TimeCenter::timestamp());
  // The list of bosses was requested before the clock moved, and the test doesn't request it
  // again. The map has to cope with the time that has passed since.
  MasterCenter::getIns()->goCity(2);
  WildPanel::getIns()->popIn();
  Tour::wait(400);
  EXPECT_TRUE(Tour::shows("WildPanel/boss_1003"));
}

TEST_F(HubTest, MoneyDisplayCountsToTheLatestAmount) {
  int before = Master->money;
  EXPECT_EQ(Tour::text("text_money"), std::to_string(before));
  MasterCenter::getIns()->addMoney(9000);
  Tour::wait(500);
  int shown = std::stoi(Tour::text("text_money"));
  // In the middle of the count, the number lies strictly between the old and the new amount.
  EXPECT_TRUE(shown > before && shown < before + 9000) << shown;
  // The amount changes while the display is still counting up. 9000 - 9001 is -1, so the display
  // must turn round and end one below the start, wherever it was at that moment.
  MasterCenter::getIns()->addMoney(-9001);
  Tour::wait(1600);
  EXPECT_EQ(Tour::text("text_money"), std::to_string(before - 1));
}

TEST_F(HubTest, NewsRotateUntilTheyExpireOrAreWithdrawn) {
  auto news = MainMenu::getIns()->ui->ui_top->ui_notice;
  news->resetAllMsg();
  // A message stays for about ten seconds. The extra 100 ms put each check safely after a change.
  Tour::wait(10100);
  news->insert("boss", MainMenuNoticeUI::ENDLESS, "boss1");
  news->insert("once", 1);
  // "once" gets a single turn between two turns of "boss". After that, "boss" is the only message
  // left and follows itself.
  for (auto expected : {"boss", "once", "boss", "boss"}) {
    EXPECT_EQ(Tour::text("text_tip"), expected);
    Tour::wait(10100);
  }
  news->resetAllMsg("boss1");
  // A withdrawn message that is on display finishes its turn. The bar disappears at the next
  // change, when nothing is left to show.
  EXPECT_TRUE(news->visible);
  Tour::wait(10100);
  EXPECT_FALSE(news->visible);
}

TEST_F(HubTest, TutorialPointerHidesWhenItsTargetCannotBeTapped) {
  auto target = slab(100, 100);
  target->moveTo(300, 600);
  place->addChild(target);
  Tutorial::point(*place, target);
  Tour::wait(100);
  Tour::tap("container_avatar");
  EXPECT_TRUE(place->showing()) << "taps outside the target are ignored";

  Alert::yes("", "a dialog comes between");
  Tour::wait(400);
  EXPECT_FALSE(pointing());
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::wait(400);
  ASSERT_TRUE(pointing());

  Blacker::getIns()->show();
  // Long enough for the cover to come up. The check after hide falls into its fading, which is
  // over 400 ms later.
  Tour::wait(600);
  Blacker::getIns()->hide();
  Tour::wait(300);
  EXPECT_FALSE(pointing()) << "the fading black cover receives the tap";
  Tour::wait(400);
  ASSERT_TRUE(pointing());

  target->y = 800;
  Tour::wait(100);
  // The target is 100 wide and high and now starts at 300, 800, so this is its centre.
  Tour::tapAt({350, 850});
  Tour::wait(100);
  EXPECT_FALSE(pointing()) << "the pointer follows its target, and a tap there ends the step";

  Tutorial::point(*place, target);
  Tour::wait(100);
  // Far outside the screen, where the target can't be tapped.
  target->x = 2000;
  Tour::wait(4000);
  EXPECT_FALSE(pointing());

  auto list = make<VuSprite>();
  place->addChild(list);
  // The mask leaves the upper 400 pixels of the list visible. A target at y 200 lies inside, and
  // one at y 600 lies outside.
  list->mask(place->addChild(slab(640, 400)));
  list->addChild(target);
  target->moveTo(300, 200);
  Tour::wait(100);
  // Tutorial::point wasn't called again. The step was still waiting, although the pointer had been
  // hidden for seconds.
  ASSERT_TRUE(pointing()) << "the pointer is shown again with its target";
  target->y = 600;
  Tour::wait(100);
  EXPECT_FALSE(pointing()) << "the pointer is hidden when its target was scrolled out of the list";
  target->y = 200;
  Tour::wait(100);
  ASSERT_TRUE(pointing());
  auto passer = slab(20, 20);
  place->addChild(passer);
  // Covers 340 to 360 by 240 to 260, and so the centre of the target at 350, 250. It was added
  // after the list, so it lies on top.
  passer->moveTo(340, 240);
  Tour::wait(100);
  EXPECT_FALSE(pointing()) << "the pointer is hidden while another node covers its target";
}

TEST_F(HubTest, TutorialStepsRunOnlyOnTheirOwnScreen) {
  logIn("new");
  Master->history->guide_main = GMain::getFirstTask;
  // The step belongs to another screen, so nothing may start here.
  EXPECT_EQ(Tutorial::guide(*place), "");
  FarmGrounds::getIns()->firstIn = false;
  place->goTo(StoreGroundPanel::getIns());
  // Stops at the first frame that shows the pointer, because the tap below has to come at that
  // very moment. The limit of 200 frames ends the loop if the pointer doesn't appear.
  for (int frame = 0; frame < 200 && !pointing(); ++frame) Tour::wait();
  EXPECT_EQ(Master->history->guide_main, GMain::battleTeach);
  ASSERT_TRUE(pointing());
  EXPECT_TRUE(GuideDriver::getIns()->targetRect()->contains(Tour::place("list_npc/NPCSliderListItem")));
  // A tap on the speech bubble, as soon as the pointer shows.
  Tour::tapAt(Tour::need("list_npc/text_des")->toStage({100, 40}));
  Tour::until("StoryPanel");
}

TEST_F(HubTest, ScrollingTextFollowsOnlyItsFirstFinger) {
  MobiTools::platformsString = Platform::ANDORID;
  auto text = make<TextField>();
  text->manyLines(true);
  // Twelve lines don't fit into a height of 60, so there is something to scroll.
  text->text("1\n2\n3\n4\n5\n6\n7\n8\n9\n10\n11\n12");
  text->width(400);
  text->height(60);
  text->y = 600;
  place->addChild(text);
  auto scroller = make<TextScroller>(text);
  Input::pointerDown({200, 630}, 1);
  Input::pointerDown({300, 630}, 2);
  Input::pointerMove({300, 500}, 2);
  Input::pointerUp({300, 500}, 2);
  // The second finger has moved by 130 pixels and left, but the text still begins at its first
  // line.
  EXPECT_EQ(text->scrollLine(), 1);
  Input::pointerMove({200, 600}, 1);
  EXPECT_EQ(text->scrollLine(), 4);
  Input::pointerUp({200, 600}, 1);
}

TEST_F(HubTest, MenuCordIgnoresASecondFinger) {
  MobiTools::platformsString = Platform::ANDORID;
  Tour::wait(2500);  // until the cord has stopped moving
  auto cord = MainMenu::getIns()->ui->ui_top->ui_right;
  int pulls = Master->history->pullMenu;
  auto [x, y] = Tour::place("btn_bag");
  Input::pointerDown({x, y}, 1);
  Input::pointerMove({x, y + 60}, 1);
  Input::pointerMove({x, y + 500}, 1);
  // The stretched cord is the reference for the checks below. The second finger pulls 300 pixels
  // and lets go, which must change neither the scale nor the number of pulls.
  double pulled = cord->scaleY;
  EXPECT_GT(pulled, 1);
  Input::pointerDown({200, 700}, 2);
  Input::pointerMove({200, 1000}, 2);
  Input::pointerUp({200, 1000}, 2);
  EXPECT_EQ(cord->scaleY, pulled);
  EXPECT_EQ(Master->history->pullMenu, pulls);
  Input::pointerUp({x, y + 500}, 1);
  // The pull counts when the finger that began it is lifted.
  EXPECT_EQ(Master->history->pullMenu, pulls + 1);
}

TEST_F(HubTest, AGroundGlidesToItsEdgeUnlessItIsLocked) {
  auto ground = slab(960, 1136);
  place->scenery->addChild(ground);
  MobiTools::platformsString = Platform::ANDORID;
  auto glide = make<DragGlide>(ground);
  Input::pointerDown({320, 1120}, 1);  // a thumb that rests on the menu
  Tour::dragFrom({500, 600}, -150, -40, 100);
  // The position at the moment of release. The ground must travel at least 50 pixels further by
  // itself.
  double letGoAt = ground->x;
  Tour::wait(1500);
  EXPECT_FALSE(glide->dragging());
  EXPECT_LT(ground->x, letGoAt - 50);
  Tour::dragFrom({500, 600}, -400, 0, 100);
  Tour::wait(1500);
  // The ground is 960 wide and the screen 640, so its left edge can't go beyond 640 - 960 = -320.
  // It is as high as the screen, so y stays 0.
  EXPECT_EQ(ground->x, -320);
  EXPECT_EQ(ground->y, 0);

  Input::wheel({300, 600}, 1);
  Tour::wait(1500);
  EXPECT_GT(ground->x, -230) << "the wheel moves the ground sideways, because it is as high as the screen";

  letGoAt = ground->x;
  glide->locked = true;
  Tour::dragFrom({300, 600}, 200, 0, 100);
  Input::wheel({300, 600}, 1);
  Tour::wait(100);
  EXPECT_EQ(ground->x, letGoAt);
  glide->centreOn({400, 0});
  // A lock stops drags and the wheel, but not centreOn. Half the screen is 320, and 320 - 400 is
  // -80.
  EXPECT_EQ(ground->x, -80);
  EXPECT_EQ(ground->y, 0);
  // With `loose` set, the ground may leave its upper edge, which was impossible in the call above.
  glide->loose = true;
  glide->centreOn({400, 0});
  EXPECT_GT(ground->y, 0) << "the ground moves down, so that the upper bar doesn't cover the point";
}

TEST_F(HubTest, PlaceStaysOpenUntilTheDungeonsDataArrives) {
  // The reply is held back, so that the place must stay open while the dungeon has nothing to
  // show.
  server().failNext("loopStageService/checkNextWeek", LocalServer::HELD);
  LoopStagePanel::getIns()->open("clock1", place);
  Tour::wait(1000);
  EXPECT_TRUE(place->showing());
  Alert::yes("", "a dialog has come up meanwhile");
  server().release();
  Tour::until("TRELYesPanel/lbtn_yes");
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::until("LoopStagePanel/treasure_clock_1");
  // The place closes only after the dungeon has opened, so the keeper doesn't see an empty screen
  // in between.
  EXPECT_FALSE(place->showing());
}
