/*
 * Plays through the maps, the wild, the mine and the arena with taps and drags, and checks which
 * panel ends on top and what it shows. Tests first put the player's history, the city, the tables
 * or the clock into the state they need and then open a panel. Panels open and close over time, so
 * waits stand between an action and its check. Tables are shared by all tests, so changes to them
 * go through a guard that puts the old content back.
 */
#include "framework/drivers/clock_driver.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/history_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "screens/arena/pve_panel.h"
#include "screens/city/city_panel.h"
#include "screens/city/country_map_panel.h"
#include "screens/city/global_map_panel.h"
#include "screens/city/xiehui_panel.h"
#include "screens/mine/mine_panel.h"
#include "screens/shared/places/qel_event_button.h"
#include "screens/stages/stage_family_panel.h"
#include "screens/stages/stage_map.h"
#include "screens/stages/wild_panel.h"
#include "story/story_panel.h"
#include "support/session.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/pop_center.h"
#include "ui/texts/calendar.h"

struct CityTest : ScreenSession {
  // The wait gives the panel change that a tap starts time to finish before the next check.
  static void go(const std::string& path) {
    Tour::tap(path);
    Tour::wait(500);
  }
  static bool onTop(const Ref<TRELPopPanel>& panel) { return PopCenter::getIns()->topPanel() == panel; }
};

// Changes a member of a table while this object exists.
template <class T>
struct Changed {
  // type_identity keeps the value out of type deduction, so T comes from the member alone. This
  // lets callers pass {} or "02:00" and have it converted to the member's type.
  Changed(T& member, std::type_identity_t<T> value) : member(member), was(std::exchange(member, value)) {}
  ~Changed() { member = was; }
  // The & belongs to the first name only: member refers to the table, while was holds a copy of
  // its old content. The member must outlive this object.
  T &member, was;
};

TEST_F(CityTest, TheTutorialLeadsFromTheMapToTheAssociationAndBack) {
  // Taps the middle of the spot the tutorial points at, once the pointer has had time to appear. A
  // failed ASSERT leaves only this lambda, not the test.
  auto follow = [] {
    Tour::wait(1500);
    auto target = GuideDriver::getIns()->targetRect();
    ASSERT_TRUE(target) << Master->history->guide_main;
    Tour::tapAt({target->x + target->width / 2, target->y + target->height / 2});
    Tour::wait(500);
  };
  Changed quiet(Table::npc_position, {});  // removes characters, who would offer a talk at random
  for (auto later : {"1001002", "1001003"}) Master->history->passTask.erase(later);
  Master->history->guide_main = GMain::goCity2;
  GlobalMapPanel::getIns()->popIn();
  Tour::wait(500);
  auto map = Tour::need("GlobalMapUI");
  double x = map->x;
  // While the tutorial points at a town, a drag must not move the map.
  Tour::dragFrom({400, 500}, -200, 0);
  EXPECT_EQ(map->x, x);
  follow();
  Tour::wait(1500);
  StoryPanel::skip();
  follow();
  EXPECT_TRUE(onTop(XiehuiPanel::getIns()));

  Master->history->guide_main = GMain::goXiehui3;
  // The panel is already open, so it has to be told to look at the new tutorial step.
  XiehuiPanel::getIns()->guide();
  follow();
  EXPECT_TRUE(onTop(CityPanel::getIns()));
  EXPECT_TRUE(GuideCenter::getIns()->checkFin(GMain::goXiehui4));
}

TEST_F(CityTest, MapCanBeClosedWhileTheTutorialLocksIt) {
  Master->history->guide_main = GMain::goCity2;
  Master->history->unlockCity.clear();  // the town isn't open, so the pointer has no target
  GlobalMapPanel::getIns()->popIn();
  Tour::wait(500);
  go("GlobalMapPanel/btn_close");
  EXPECT_FALSE(onTop(GlobalMapPanel::getIns()));
}

TEST_F(CityTest, TutorialLocksTheWildMapOnlyWhilePointing) {
  MasterCenter::getIns()->goCity(1);
  Master->history->guide_main = GMain::goWild2;
  // In the first round the pointer is shown and the map is locked. Opening the stage teaches the
  // step, so in the second round there is no pointer and the map moves.
  for (bool taught : {false, true}) {
    WildPanel::getIns()->popIn();
    Tour::wait(700);
    ASSERT_EQ(GuideDriver::getIns()->targetRect() == nullptr, taught);
    auto map = WildPanel::getIns()->stageMap;
    double y = map->y;
    Tour::dragFrom({320, 600}, 0, 200);
    EXPECT_EQ(map->y != y, taught);
    // The second round ends the test here, as the stage needs to be tapped only once.
    if (taught) return;
    Tour::drag("stage_0101", 30, 0);  // a tap that moves a little
    Tour::until("StagePanel");
    Tour::tap("StagePanel/btn_close");
    Tour::wait(500);
  }
}

TEST_F(CityTest, TutorialLocksTheMineUntilTheOreIsTapped) {
  auto mine = MinePanel::getIns();
  auto dragged = [] {
    // Measured on the stage, so a movement counts even if a parent of the map is what moves.
    double y = Tour::need("MineMap")->toStage({}).y;
    Tour::dragFrom({200, 700}, 0, -300);
    Tour::wait(1000);
    return Tour::need("MineMap")->toStage({}).y != y;
  };
  mine->popIn();
  Tour::wait(500);
  // A first visit without the tutorial shows that this drag normally moves the map. Otherwise the
  // locked case below would prove nothing.
  EXPECT_TRUE(dragged());
  mine->showOut();
  Tour::wait(500);
  // Forgetting the record makes the tutorial start again at the next opening.
  Master->history->guide_record.erase(GSub::GUIDE_MINE);
  mine->popIn();
  Tour::wait(500);
  EXPECT_TRUE(GuideDriver::getIns()->targetRect());
  EXPECT_FALSE(dragged());
  Tour::drag("spot_m101", 28, 0);  // a tap that moves a little
  EXPECT_TRUE(Tour::shows("MinePanel/ui_menu"));
  // Tapping the ore has ended the tutorial, so the same drag works again.
  EXPECT_TRUE(dragged());
}

TEST_F(CityTest, TravelsOnlyByTappingAnOpenTown) {
  MasterCenter::getIns()->goCity(2);
  CountryMapPanel::openCountry("2");
  Tour::wait(500);
  EXPECT_FALSE(Tour::find("CountryMapCityIcon#2") && Tour::find("CountryMapCityIcon#2")->visible);
  // 60 pixels are too far for a tap, so the town must not open.
  Tour::drag("CountryMapCityIcon", 60, 0);
  EXPECT_TRUE(onTop(CountryMapPanel::getIns()));

  go("btn_back");
  EXPECT_FALSE(Tour::find("city_3")->visible);
  go("GlobalMapPanel/btn_close");
  EXPECT_TRUE(onTop(CountryMapPanel::getIns()));
  // Leaves the second town first, so that the city check below can only pass if the tap really
  // travels.
  MasterCenter::getIns()->goCity(1);
  go("CountryMapCityIcon");
  EXPECT_EQ(Master->curCityId, 2);
  EXPECT_TRUE(onTop(CityPanel::getIns()));
}

TEST_F(CityTest, MapIsFullyVisibleAfterLeavingItBriefly) {
  GlobalMapPanel::getIns()->popIn();
  Tour::until("btn_task");
  for (int ms : {0, 100}) {  // the back key is pressed before the fade begins, and during the fade
    Tour::press("btn_task");
    // Released directly after the press, so the back key can come before the fade has begun. The
    // pointer is kept in stage coordinates and is converted back to those of the device.
    Input::pointerUp(stage->deviceMatrix() * Input::pointer());
    Tour::wait(ms);
    Tour::key(Keys::BACK);
    Tour::wait(1000);
    EXPECT_TRUE(onTop(GlobalMapPanel::getIns()));
    // A fade that is broken off must not leave the map partly transparent.
    EXPECT_EQ(GlobalMapPanel::getIns()->alpha, 1) << ms;
  }
}

TEST_F(CityTest, IgnoresTownsMissingFromTheTable) {
  MasterCenter::getIns()->goCity(1);
  // A copy of the table without the second town; the guard below puts the full table back at the
  // end.
  Rows<CityRow> others;
  for (auto& [id, row] : Table::city_info)
    if (id != "2") others.put(id, row);
  Changed table(Table::city_info, others);
  StageFamilyPanel::of(StageCenter::getIns()->getStage("02h1"))->popIn();  // its exit leads to the second town's wild
  Tour::wait(500);
  go("StageLnpPanel/btn_close");
  EXPECT_TRUE(onTop(WildPanel::getIns()));
  // The exit leads to a town that no longer has a row, so the player stays in the first town and
  // sees its wild.
  EXPECT_EQ(Master->curCityId, 1);
  GlobalMapPanel::getIns()->popIn();
  Tour::wait(500);
  EXPECT_FALSE(Tour::find("city_2")->visible);
}

TEST_F(CityTest, WildMapsFitTheirPictureAndWorkWithoutOne) {
  // Only area 1 has a picture here, so the part "2b" opened below has to do without one.
  Changed maps(Table::area_info, Value::parse(R"({"areaMap":{"1":{"img":"data/img/bg/bg_battle_spring.jpg"}}})"));
  MasterCenter::getIns()->goCity(1);
  auto wild = WildPanel::getIns();
  wild->popIn();
  Tour::wait(500);
  Tour::dragFrom({500, 500}, -400, 0);
  // Lets the map come to rest after the drag before its edge is measured.
  Tour::wait(1500);
  EXPECT_NEAR(wild->stageMap->bounds(stage.get()).right(), 640, 1)
      << "the map can be dragged until its right edge is visible";
  wild->setWild(1, "2b");
  go("btn_city");
  EXPECT_TRUE(onTop(wild)) << "from a part of the wild, the way back leads to the whole map";
}

TEST_F(CityTest, ArenaIsClosedFromClosingToOpeningTimeInclusive) {
  MasterCenter::getIns()->goCity(2);
  Changed closes(Table::pve_info.pveCloseTime, "02:00"), opens(Table::pve_info.pveOpenTime, "06:00");
  // Minutes since midnight: 120 is 02:00 and 360 is 06:00, which both still count as closed. 361
  // is the first open minute.
  for (auto [minute, rests] : {std::pair{120, true}, {360, true}, {361, false}}) {
    auto now = Calendar::getShowDate();
    // Moves the clock forward to the wanted minute, past midnight if needed. At 23:10:20 with
    // minute 120, (120 - 1390 + 1440) % 1440 is 170 minutes, less 20 seconds, which arrives at
    // 02:00:00.
    clock((minute - now.hour * 60 - now.minute + 1440) % 1440 * 60 - now.second);
    // Closes the notice of the round before, which would otherwise be found again.
    PopCenter::getIns()->closeAll(true);
    XiehuiPanel::getIns()->popIn();
    Tour::wait(500);
    go("btn_pve");
    auto title = Tour::find("TRELYesPanel/text_title");
    EXPECT_EQ(title && Tour::shows(*title), rests) << minute;
  }
}

TEST_F(CityTest, OpenArenaScreenShowsTheNewDaysMatches) {
  auto until = [](int hour, int minute) {
    auto now = Calendar::getShowDate();
    clock(((hour - now.hour) * 60 + minute - now.minute + 1440) % 1440 * 60 - now.second);
  };
  auto left = [] { return Tour::text("PVEPanel/text_num"); };
  auto all = std::to_string(Table::pve_info.pveDayNum);
  auto arena = PVEPanel::getIns();
  MasterCenter::getIns()->goCity(1);
  until(23, 0);
  // Both rounds mark all matches of the day as played. The second showing stays open and has to
  // display that record.
  for (int showing = 0; showing < 2; ++showing) {  // the first showing requests the record
    arena->popIn();
    Tour::wait(500);
    PveCenter::getIns()->getPveAreaInfoByCity(1)->num = Table::pve_info.pveDayNum;
    if (showing == 0) arena->showOut();
    Tour::wait(500);
  }
  EXPECT_EQ(left(), "剩余:0/" + all);
  until(0, 30);
  arena->showOut();  // as when a match begins
  Tour::wait(500);
  arena->popIn();
  Tour::wait(500);
  EXPECT_EQ(left(), "剩余:0/" + all) << "the record may still be that of yesterday";
  // The panel is not reopened here: the open screen has to change to the full number by itself.
  until(1, 1);
  EXPECT_EQ(left(), "剩余:" + all + "/" + all);

  server().failNext("pveService/queryPVEInfo", LocalServer::REFUSED);
  // One day and ten hours on, from 01:01 to 11:01 of the next day. As the query is refused, the
  // record stays out of date, yet the start button must still lead to the start panel.
  clock(86400 + 36000);
  EXPECT_TRUE(onTop(arena));
  ASSERT_TRUE(PveCenter::getIns()->isStale());
  Tour::tap("PVEPanel/btn_start");
  Tour::until("PveStartPanel/ui_enemy");
}

TEST_F(CityTest, EventButtonsFollowTheConditionsOfTheirRow) {
  // row is a piece of JSON that is joined to the action below, which plays sys_bar_1 when its
  // conditions are met.
  struct Case {
    const char* row;
    bool visible, enabled;
    const char* story;  // the story that a tap plays
  };
  // Unmet conditions hide the button, darken it or leave it as it is, depending on the row. In the
  // last case it stays usable, but a tap plays the story for unmet conditions instead of the
  // action's own.
  for (auto [row, visible, enabled, story] : {
           Case{R"("open":false)", false, true, ""},
           {R"("open":true,"passTask":"","passStage":"0101","hideBeforePass":true)", true, true, "sys_bar_1"},
           {R"("open":true,"passTask":"9","hideBeforePass":true)", false, true, ""},
           {R"("open":true,"passStage":"9","darkBeforePass":true)", true, false, ""},
           {R"("open":true,"condition":{"minLevel":99},"unpassStory":"sys_bar_2")", true, true, "sys_bar_2"},
       }) {
    auto button = make<QELEventButton>("kit.Back");
    button->moveTo(300, 300);
    stage->addChild(button);
    button->loadByBtnData(
        Value::parse(std::string(R"({"action":"story","actionPara":{"story":"sys_bar_1"},)") + row + "}"));
    // Hidden and disabled buttons are tapped too, and must play no story.
    Tour::tapAt({300, 300});
    EXPECT_EQ(button->visible, visible) << row;
    EXPECT_EQ(button->enabled(), enabled) << row;
    EXPECT_EQ(StoryPanel::getIns()->curScript(), story) << row;
    // Ends the story and removes the button, since the next one is placed and tapped at the same
    // point.
    StoryPanel::getIns()->endOut();
    button->dispose();
  }
}

TEST_F(CityTest, EventButtonsDisappearWhenTheEventEnds) {
  auto button = make<QELEventButton>("kit.Back");
  auto condition = Value::object({{"endTimestamp", ClockDriver::timestamp() + 60}});
  button->loadByBtnData(Value::object({{"open", true}, {"hideBeforePass", true}, {"condition", condition}}));
  EXPECT_TRUE(button->visible);
  // One second past the end of the event.
  ClockDriver::getIns()->timestamp(ClockDriver::timestamp() + 61);
  // The button must check its conditions again on this event, without its data being loaded anew.
  announce(QELEvent::DAY_CHANGE);
  EXPECT_FALSE(button->visible);
}
