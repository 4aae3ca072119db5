// Expeditions: the chosen monsters stay chosen, the travelling team moves and reacts to the log's texts, and new layers
// of the mine appear on the screen below.
#include "game/centers/adventure/explore_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_story_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/team_vo.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/mon_mov.h"
#include "screens/explore/explore_panel.h"
#include "screens/mine/mine_map.h"
#include "screens/mine/mine_panel.h"
#include "support/session.h"

// The team is read while the fixture is constructed, after ScreenSession, so the keeper must have
// at least one team by then. The tests take members.front() for the leader, which holds once
// setOut has filled the list.
struct Expedition : ScreenSession {
  Ref<ExploreTeamVo> team = Master->exploreTeams.front();
  std::vector<Ref<MonsterVo>> members;

  void setOut() {
    // This is a copy, so shortening and reversing it leaves the keeper's own team as it was.
    auto ids = Master->teams.front()->monsters;
    ids.resize(3);
    std::ranges::reverse(ids);  // so that the leader isn't the keeper's oldest monster
    members = Master->monstersOf(ids);
    ExploreCenter::getIns()->startExplore(team->id, ids, "1", done());
    waitForReplies();
    ExplorePanel::getIns()->show();
  }
  // The figure is named after the monster's type and not its id, so two members of one type would
  // share a name and only one of them would be found.
  static Ref<GroundMon> walker(const MonsterVo& mon) {
    return std::dynamic_pointer_cast<GroundMon>(Tour::need("ui_ing/mon_" + std::to_string(mon.type)));
  }
};

TEST_F(Expedition, TravellingTeamWalksBehindItsLeader) {
  setOut();
  Tour::wait(3000);
  for (auto& mon : members) {
    EXPECT_EQ(walker(*mon)->curFaceto(), -1) << mon->name();
    EXPECT_EQ(walker(*mon)->monMov->status, MonMovStatus::MOVE) << mon->name();
    // The comparison allows equality because the loop also compares the leader with itself.
    EXPECT_LE(walker(*mon)->x, walker(*members.front())->x) << mon->name() << " walks before the leader";
  }
}

TEST_F(Expedition, AllMembersReactToTheNarratorsText) {
  setOut();
  // The log is built here a second time from the same team and area, which tells the test what the
  // screen will say and when.
  ExploreStoryVo log;
  log.team = team;
  log.area = make<ExploreAreaVo>(team->area);
  log.buildEvents();
  // A line with monId 0 belongs to no member, and a face of 0 or more asks for a reaction. Lines
  // without a face would leave nothing to compare.
  auto told = std::ranges::find_if(log.events, [](auto& line) { return line.monId == 0 && line.face >= 0; });
  // This has to stop the test, since the result is dereferenced next.
  ASSERT_NE(told, log.events.end());
  // The clock moves by what is left until the line: for a line at 1000 and a present time of 940,
  // by 60 seconds.
  clock(told->time - TimeCenter::timestamp());
  Tour::wait(1000);
  for (auto& mon : members) EXPECT_EQ(walker(*mon)->curface, told->face) << mon->name();
}

TEST_F(Expedition, TeamTravelsOnAfterAWrongDateIsCorrected) {
  setOut();
  // The whole duration passes at once, so the reward is on offer before the date is corrected.
  clock(team->allTime());
  EXPECT_TRUE(Tour::shows("mc_getReward"));
  // One day back on the server makes the expedition unfinished again. The open screen must notice
  // this by itself, withdraw the reward and show the journey.
  server().moveDate(-86400);
  Tour::wait(3000);
  EXPECT_FALSE(Tour::shows("mc_getReward"));
  EXPECT_TRUE(Tour::shows("ui_ing/btn_close"));
}

TEST_F(Expedition, NewMineLayerAppearsWhenTheExpeditionScreenCloses) {
  MasterCenter::getIns()->goCity(1);
  MinePanel::getIns()->popIn();
  Tour::until("MinePanel/btn_explore");
  Tour::tap("MinePanel/btn_explore");
  Tour::until("ExplorePanel/btn_close");
  // Without this check, a layer that was there from the start would also satisfy the last line.
  EXPECT_FALSE(Tour::find("spot_m110"));
  StageCenter::getIns()->unlockLocalStages(Value::List{"m110"});  // as the reply to a finished expedition does
  Tour::tap("ExplorePanel/btn_close");
  Tour::gone("ExplorePanel");
  EXPECT_TRUE(Tour::find("spot_m110"));
}

TEST_F(Expedition, BuyingAnotherTeamKeepsTheChosenMonsters) {
  ExplorePanel::getIns()->show();
  // The order matters: an empty place is tapped, a monster chosen for it, and only then is a
  // second team bought and the purchase confirmed.
  for (auto next : {"ui_mon0", "MonsterSelectSliderListItem#1", "ExplorePanel/btn_add", "TRELYesNoPanel/lbtn_yes"}) {
    Tour::until(next);
    Tour::tap(next);
  }
  Tour::until("list_team/item_2");
  // The level is shown only for a chosen monster, so an empty text would mean that the purchase
  // has cleared the place.
  EXPECT_NE(Tour::text("ui_mon0/text_level"), "");
}

TEST_F(Expedition, LastRegionCanBeScrolledFullyIntoView) {
  StageCenter::getIns()->passLocalStage("0204", 1, 0);  // opens the third region
  ExplorePanel::getIns()->show();
  Tour::until("AreaSliderListItem#3");
  // The drag is much longer than needed, so that the list goes past its end. The wait below lets
  // it come to rest before it is measured.
  Tour::drag("list_area", -2000, 0, 100);
  Tour::wait(2000);
  auto stage = Stage::getIns();
  // Both edges are measured in the stage's coordinates, so the region's right side can be compared
  // with the part of the stage that is seen.
  EXPECT_LE(Tour::need("AreaSliderListItem#3")->bounds(stage.get()).right(), stage->seen().right());
}

TEST_F(Expedition, AKeeperWithoutATeamIsOfferedTheFirst) {
  // The teams can't be removed any earlier, because the fixture takes the first one while it is
  // constructed.
  Master->exploreTeams.clear();
  ExplorePanel::getIns()->show();
  for (auto next : {"ExplorePanel/btn_add", "TRELYesNoPanel/lbtn_yes"}) {
    Tour::until(next);
    Tour::tap(next);
  }
  Tour::until("ui_create/ui_mon0");
  EXPECT_EQ(Master->exploreTeams.size(), 1u);
}
