// A monster's detail screen, the list of monsters and the pickers, against the real server.
#include "framework/frames/ff.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/bag_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/room_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "screens/farm/stack_ground_panel.h"
#include "screens/monster/monster_list_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/monster/monster_view_panel_ui.h"
#include "screens/shared/monsters/monster_select_panel.h"
#include "screens/shared/things/use_item_panel.h"
#include "screens/team/team_panel.h"
#include "support/session.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/alert.h"

namespace {
using Monsters = std::vector<Ref<MonsterVo>>;
// Both are type numbers. SPRIG is compared with the type of a monster, and POTION with the type of
// an item in the bag.
constexpr int SPRIG = 1001010, POTION = 20001;

// Helpers that act on the logged-in keeper and on the panels that are open. They wait for a node
// before they use it, and taps also wait for the server, so a test can check the model straight
// after a step.
class MonsterScreens : public ScreenSession {
 protected:
  // Skips monsters that are in a team. If none is left, it throws instead of returning null, so
  // the test ends with a clear message and not with a crash further on.
  static Ref<MonsterVo> ofType(int type, int level) {
    for (auto& mon : Master->monsters)
      if (mon->type == type && mon->level == level && !mon->inteam()) return mon;
    throw std::runtime_error("the keeper has no such monster");
  }
  static void open(const Ref<MonsterVo>& mon) {
    MonsterViewPanel::show(mon);
    Tour::until("MonsterViewPanel/btn_close");
  }
  static void tap(const std::string& path) {
    Tour::until(path);
    Tour::tap(path);
    waitForReplies();
  }
  static Ref<VuSliderList> list(const std::string& name) {
    return std::dynamic_pointer_cast<VuSliderList>(Tour::need(name));
  }
  // Reads the rows from the data of the list and not from its cells, so their order is the order
  // in which the list offers them.
  static Monsters listed(const std::string& name) {
    Monsters all;
    for (auto& row : list(name)->itemDatas.list()) all.push_back(row.as<MonsterVo>());
    return all;
  }
  // Waits for the dialog and returns its question. Questions that follow one another share the
  // same path, which is why agree pauses after its tap. Without the pause, the text of the old
  // dialog could be read again.
  static std::string question() {
    Tour::until("TRELYesNoPanel/lbtn_yes");
    return Tour::text("TRELYesNoPanel/text_content");
  }
  static void agree() {
    tap("TRELYesNoPanel/lbtn_yes");
    Tour::wait(400);
  }
  // Taps a node, which must be the target of the tutorial's pointer.
  static void follow(const std::string& path) {
    Tour::until(path);
    // Gives the pointer time to settle on its target.
    Tour::wait(600);
    auto pointed = GuideDriver::getIns()->targetRect();
    // A mismatch is recorded, but the tap still happens, so the rest of the tutorial is tested
    // too.
    EXPECT_TRUE(pointed && pointed->contains(Tour::place(path))) << path;
    tap(path);
  }
};

// Collects what the picker hands over. A null monster is kept as well, because it stands for
// removing the one in the position.
struct Answer : Object {
  Monsters picked;
  void take(const Ref<MonsterVo>& mon) { picked.push_back(mon); }
};
}  // namespace

TEST_F(MonsterScreens, OpensEvenIfTheDrawingLacksStatFields) {
  auto& own = FF::hackMCApplication["ui.MonsterViewPanelUI"];
  // Replaces the drawing by one with gaps. Two nodes are missing, and a text field bears the name
  // of the rank clip, so a lookup by that name finds a node of the wrong kind.
  own = [] {
    auto art = std::dynamic_pointer_cast<Clip>(Art::create("ui.MonsterViewPanelUI"));
    for (auto lost : {"text_gdef", "mc_rankhp"}) art->removeChild(art->childByName(lost));
    art->childByName("mc_rankatk")->name = "";
    art->childByName("text_gatk")->name = "mc_rankatk";
    return art;
  };
  open(ofType(SPRIG, 1));
  // The panel has been built, so the replacement can go. Other tests then get the usual drawing
  // again. `own` refers into this map and must not be used after this line.
  FF::hackMCApplication.clear();
  EXPECT_NE(Tour::text("text_hp"), "");
}

TEST_F(MonsterScreens, FeedingAsksAboutValuableMonstersAndShowsTheResult) {
  auto eater = ofType(SPRIG, 1);
  size_t before = Master->monsters.size();
  open(eater);
  tap("btn_feed");
  Tour::until("MonsterSelectPanel/btn_close");
  auto offered = listed("list_monster");
  EXPECT_EQ(std::pair(offered[0]->type, offered[0]->level), std::pair(SPRIG, 6))
      << "monsters of the same species come first, in reverse order";
  // A monster can't be fed to itself.
  EXPECT_EQ(std::ranges::count(offered, eater), 0);
  // The button stays hidden as long as nothing is selected.
  EXPECT_FALSE(Tour::shows("MonsterSelectPanel/btn_yes"));
  tap("MonsterSelectSliderListItem#1");
  tap("MonsterSelectSliderListItem#2");
  // The text gives the experience for a breakthrough, which is 2 for the two monsters selected.
  EXPECT_TRUE(Tour::text("text_selectedInfo").ends_with("突破经验：2"));
  tap("switch_sort/btn_2");
  EXPECT_EQ(list("list_monster")->curSelectedNum(), 2) << "sorting keeps the selection";
  // Sorting has changed the order, so row 1 now holds another monster. It is the third one
  // selected, hence the `before - 3` below.
  tap("MonsterSelectSliderListItem#1");  // the monster with the most stars
  tap("MonsterSelectPanel/btn_yes");
  // Three questions follow in a fixed order: about stars, about monsters of level 5 and above, and
  // about experience that would overflow.
  EXPECT_NE(question().find("星"), std::string::npos);
  agree();
  EXPECT_NE(question().find("5级以上的魔物"), std::string::npos);
  agree();
  EXPECT_NE(question().find("溢出"), std::string::npos);
  agree();

  EXPECT_EQ(Master->monsters.size(), before - 3);
  // The surplus experience is lost, and the level stops at its maximum.
  EXPECT_EQ(eater->level, eater->maxLevel());
  EXPECT_EQ(Tour::text("MonsterViewPanel/text_level"), "1 级")
      << "the screen shows the new level only after its animation";
  // The longer limit leaves time for the whole animation of the levels.
  Tour::until("TRELYesPanel/lbtn_yes", 30000);  // the hint about the potential
  EXPECT_EQ(Tour::text("MonsterViewPanel/text_level"), std::to_string(eater->level) + " 级");
  EXPECT_EQ(Tour::text("text_tplevel"), std::to_string(eater->tplevel));
}

TEST_F(MonsterScreens, ActionsDuringTheFeedingAnimationChangeTheRealMonster) {
  auto mon = ofType(SPRIG, 1);
  open(mon);
  tap("btn_feed");
  tap("MonsterSelectSliderListItem#2");
  tap("MonsterSelectPanel/btn_yes");
  Tour::until("btn_lock");
  // During the animation the panel shows another object than the keeper's monster. The assertion
  // makes sure that the lock is tapped in this phase, where it could reach the wrong one.
  ASSERT_NE(MonsterViewPanel::getIns()->vo(), mon);
  tap("btn_lock");
  EXPECT_TRUE(mon->lock);
  // The tap on the lock also brings the real level to the screen.
  EXPECT_EQ(Tour::text("MonsterViewPanel/text_level"), std::to_string(mon->level) + " 级");
}

TEST_F(MonsterScreens, NameEquipmentAndAffectionAreSavedAcrossLogins) {
  auto mon = ofType(SPRIG, 1);
  open(mon);
  tap("MonsterViewPanel/text_name");
  tap("MonsterNamePanel/text_name");
  Tour::type("小笨蛋");
  tap("MonsterNamePanel/btn_yes");
  EXPECT_EQ(mon->nicName, "") << "the name contains a forbidden word";
  tap("MonsterNamePanel/btn_close");
  tap("MonsterViewPanel/text_name");
  Tour::wait(400);
  tap("MonsterNamePanel/text_name");
  Tour::type("一二三四五六七八九");
  Tour::key(Keys::ENTER);
  Tour::wait(500);
  // Nine characters were typed, and the name keeps the first eight.
  EXPECT_EQ(Tour::text("MonsterViewPanel/text_name"), "一二三四五六七八");

  // The attack without equipment, for the comparison below.
  int bare = mon->atk();
  auto wear = [&] {
    tap("ui_part1");
    tap("ItemSliderListItemLarge#1");
    EXPECT_FALSE(mon->hasEquip(1)) << "the equipment is only put on with the button of its tip";
    tap("EquipTip/btn_use");
  };
  wear();
  // Closing the picker keeps the equipment, while its cancel button takes it off. It is then put
  // on again, because the attack and the stored data are checked with it.
  tap("ui_part1");
  tap("ItemSelectPanel/btn_close");
  EXPECT_TRUE(mon->hasEquip(1));
  tap("ui_part1");
  tap("ItemSelectPanel/btn_cancel");
  EXPECT_FALSE(mon->hasEquip(1));
  wear();
  Tour::wait(1200);
  EXPECT_GT(std::stoi(Tour::text("text_atk")), bare);

  // Gives presents until the monster accepts no more. The limit of six keeps the loop from running
  // on if that doesn't happen.
  for (int gifts = 0; gifts < 6 && mon->canGift(); ++gifts) {
    tap("btn_gift");
    tap("ItemSliderListItemLarge#1");
    agree();
  }
  EXPECT_TRUE(Tour::shows("mc_giftTimeBg"));
  // One second more than an hour, after which the waiting time for presents is over.
  clock(3601);
  Tour::wait(1000);
  EXPECT_FALSE(Tour::shows("mc_giftTimeBg"));

  tap("MonsterViewPanel/btn_close");
  logIn("rich");
  // The login has loaded the keeper's data again. `mon` still holds the object from before, so the
  // two can be compared.
  auto stored = MonsterCenter::getIns()->getMonById(mon->id);
  EXPECT_EQ(std::tuple(stored->nicName, stored->equip1, stored->feel),
            std::tuple(mon->nicName, mon->equip1, mon->feel));
}

TEST_F(MonsterScreens, SpeedingUpAnEggUsesOnlyTheNeededPotions) {
  auto egg = MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_STACK).at(0);
  // Rounds up, with 600 seconds for a potion. 600 seconds left give 1199 / 600 = 1 potion, and 601
  // give 1200 / 600 = 2.
  int needed = int(egg->leftTimeOnMode2() + 599) / 600, owned = BagCenter::eggSpeedItemNum();
  open(egg);
  // An egg doesn't reveal its values, and the tap below shows that it can't be named either.
  EXPECT_EQ(Tour::text("text_atk"), "?");
  tap("MonsterViewPanel/text_name");
  EXPECT_FALSE(Tour::shows("MonsterNamePanel"));
  tap("btn_spd");
  tap("UseItemPanel/btn_yes");
  Tour::until("btn_get");
  EXPECT_EQ(BagCenter::getIns()->getNum(POTION), owned - needed);
  EXPECT_EQ(Tour::text("text_atk"), std::to_string(egg->atk()));
  EXPECT_FALSE(Tour::shows("btn_feed"));
  auto sell = MonsterViewPanel::getIns()->ui->btn_sell;
  EXPECT_TRUE(sell->visible);
  Tour::wait(2000);  // until the animation of the monster's growth has ended
  tap("btn_lock");
  // A locked monster can't be sold, so the button disappears at once.
  EXPECT_FALSE(sell->visible);
}

TEST_F(MonsterScreens, ToastsWaitUntilAnEggsGrowthWasShown) {
  auto toasts = [] { return Tour::shows("ScreenMessage"); };
  // Speeds up the first egg in the nests. The refusal is armed after the panel has opened, just
  // before the confirmation sends its requests. Waiting for the old toast to go keeps it from
  // being taken for the new one.
  auto speedUp = [](const std::string& refused = "") {
    Tour::gone("ScreenMessage");
    open(MonsterCenter::getIns()->getMons(MonsterVo::EGG, MonsterProcess::IN_STACK).at(0));
    tap("btn_spd");
    if (!refused.empty()) server().failNext(refused, LocalServer::REFUSED);
    tap("UseItemPanel/btn_yes");
  };
  // The test needs several eggs in turn, so the nests are filled first.
  StackCenter::getIns()->autoFillEggToStack(AutoFillEggsMode::TIME_SHORT);
  waitForReplies();
  speedUp();
  EXPECT_FALSE(Tour::reachable("btn_jxh")) << "the button is hidden until the monster's new look is shown";
  Tour::wait(2000);
  // The toast is held back for more than two seconds and then appears within the next 800 ms.
  EXPECT_FALSE(toasts());
  Tour::wait(800);
  EXPECT_TRUE(toasts());

  speedUp();
  // Falls into the middle of the animation, which takes more than two seconds when it isn't
  // interrupted.
  Tour::wait(900);
  Tour::key(Keys::BACK);
  EXPECT_FALSE(toasts());
  Tour::wait(400);
  EXPECT_TRUE(toasts()) << "the message appears, although the panel was closed during the animation";
  open(MonsterCenter::getIns()->getMons(MonsterVo::EGG, MonsterProcess::IN_STACK).at(0));
  EXPECT_FALSE(Tour::shows("mc_stars")) << "the stars of the previous monster are gone";

  for (auto refused : {"stackService/stackSpeedUp", "stackService/stackCheckProcess"}) {
    speedUp(refused);
    // After a refusal there is no growth to show, so the toast must come without the wait.
    EXPECT_TRUE(toasts()) << refused;
  }
}

TEST_F(MonsterScreens, BirthsCountAsSeenOnlyWhenFullyShown) {
  StackGroundPanel::getIns()->popIn();
  auto egg = MonsterCenter::getIns()->getMons(MonsterVo::EGG, MonsterProcess::IN_STACK).at(0);
  open(egg);
  // Moves the clock to the end of the breeding time, so the egg hatches while its screen is open.
  clock(egg->timeToComplete());
  tap("MonsterViewPanel/btn_close");  // during the light effect of the birth
  Tour::gone("MonsterViewPanel");
  // Closing the screen early leaves the birth marked as unseen, and it will be shown again.
  EXPECT_EQ(egg->unseen, 2);
  MonsterSelectPanel::modeFeed(ofType(SPRIG, 1), {}, {});
  Tour::until("MonsterSelectPanel/btn_close");
  EXPECT_EQ(std::ranges::count(listed("list_monster"), egg), 0)
      << "a monster whose birth wasn't shown yet can't be fed to others";
  tap("MonsterSelectPanel/btn_close");
  Tour::gone("MonsterSelectPanel");
  Tour::tap("stack_1");  // the nest glows, because the birth hasn't been seen
  Tour::wait(700);
  EXPECT_EQ(Tour::text("text_atk"), "?");
  // The dialog covers the birth. Although there is time enough for it, it doesn't count as seen
  // until the dialog is gone and the birth could be watched.
  Alert::yes("", "");
  Tour::wait(2000);
  EXPECT_EQ(egg->unseen, 2);
  tap("TRELYesPanel/lbtn_yes");
  Tour::wait(1500);
  EXPECT_EQ(egg->unseen, 0);
  EXPECT_EQ(Tour::text("text_atk"), std::to_string(egg->atk()));
  tap("MonsterViewPanel/btn_get");
  Tour::until("RoomSelectPanel");
}

TEST_F(MonsterScreens, TutorialReturnsToTheFirstHatchlingIfLeftEarly) {
  StackGroundPanel::getIns()->popIn();
  Tour::wait(1000);
  Master->history->guide_main = GMain::stackMon5;
  auto first = MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_STACK).at(0);
  open(first);
  follow("btn_spd");
  follow("UseItemPanel/btn_yes");
  Tour::wait(1000);
  // The tutorial blocks the button, but the back key still leaves the screen.
  EXPECT_FALSE(Tour::reachable("MonsterViewPanel/btn_close"));
  Tour::key(Keys::BACK);
  Tour::wait(1000);
  // The story belongs to the monster's screen and must not start after that was left.
  EXPECT_FALSE(Tour::shows("StoryPanel"));
  auto nest = Tour::need("stack_0"), hatchling = Tour::need("mon_" + std::to_string(first->type));
  hatchling->x = nest->x, hatchling->y = nest->y + 1;  // the hatchling stands where it was born, in front of the nest
  Tour::wait(100);
  // Although the hatchling covers the nest, the pointer must show the nest, and a tap there must
  // count.
  follow("stack_0");
}

TEST_F(MonsterScreens, TutorialContinuesWithoutSpeedingUpTheFirstEgg) {
  // The egg can stay as it is for two reasons: the server refuses the request, or there are no
  // potions. The new login in each round restores the state of the tutorial and the bag.
  for (bool hasPotions : {true, false}) {
    logIn("rich");
    StackGroundPanel::getIns()->popIn();
    Tour::wait(1000);
    Master->history->guide_main = GMain::stackMon5;
    open(MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_STACK).at(0));
    if (!hasPotions) std::erase_if(Master->bag->items, [](auto& item) { return item->type == POTION; });
    follow("btn_spd");
    server().failNext("stackService/stackSpeedUp", LocalServer::REFUSED);
    if (hasPotions) follow("UseItemPanel/btn_yes");
    tap("MonsterViewPanel/btn_close");
    // After the screen was closed without a hatchling, the tutorial must go on to the store and
    // not wait at the nest.
    follow("btn_storeGround");
    Tour::until("StoreGroundPanel");
  }
}

TEST_F(MonsterScreens, FirstHatchlingSpeaksBeforeItCanBeCollected) {
  Master->history->guide_main = GMain::stackMon5;
  auto egg = MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_STACK).at(0);
  open(egg);
  // The egg hatches because its time is over, and not through potions as in the other tests of
  // this step.
  clock(egg->timeToComplete());
  Tour::until("btn_get");
  // The button is there, but the story lies above it until it is skipped.
  EXPECT_FALSE(Tour::reachable("btn_get"));
  tap("StoryPanel/btn_skip");
  follow("MonsterViewPanel/btn_get");
}

TEST_F(MonsterScreens, TheTutorialLeadsFromTheEggToItsRoom) {
  Master->history->guide_main = GMain::stackMon5;
  open(MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_STACK).at(0));
  // The whole way without interruptions. At every `follow`, the pointer must already show the next
  // button.
  follow("btn_spd");
  follow("UseItemPanel/btn_yes");
  tap("StoryPanel/btn_skip");
  follow("MonsterViewPanel/btn_get");
  Tour::until("RoomSelectPanel");
}

TEST_F(MonsterScreens, SellingTutorialLeadsFromTheMonsterToTheConfirmation) {
  // Removes both lessons from the record, so that they count as not yet given.
  for (auto lesson : {GSub::SELL_MON2, GSub::SELL_MON3}) Master->history->guide_record.erase(lesson);
  TaskCenter::getIns()->getTaskByType(GQuest::BUY_AND_SELL)->step = 2;
  open(ofType(SPRIG, 6));  // the keeper has raised it, so the tutorial doesn't suggest it
  Tour::wait(500);
  EXPECT_FALSE(GuideDriver::getIns()->targetRect());
  MonsterViewPanel::getIns()->showOut();
  open(ofType(SPRIG, 1));
  follow("btn_control");
  tapWhileWaiting();  // this tap also closes the menu
  follow("btn_control");
  follow("ui_cmenu/btn_sell");
  follow("TRELYesNoPanel/lbtn_yes");
}

TEST_F(MonsterScreens, SellingRareMonstersAsksTwiceAndUpdatesTheList) {
  auto rare = ofType(3013010, 1);
  // The monster must live in one of the keeper's rooms, because the result is dereferenced without
  // a check.
  auto room = *std::ranges::find(Master->rooms, rare->roomId, &RoomVo::id);
  int living = room->curNum();
  // The list stays open below the monster's screen, so that its update after the sale can be seen.
  MonsterListPanel::show(room);
  open(rare);
  tap("btn_control");
  tap("ui_cmenu/btn_sell");
  agree();
  // The second question warns that the monster will be gone for good.
  EXPECT_NE(question().find("一去不返"), std::string::npos);
  agree();
  EXPECT_FALSE(MonsterViewPanel::getIns()->showing());
  EXPECT_EQ(Tour::text("MonsterListPanel/text_info"),
            "空间:" + std::to_string(living - 1) + "/" + std::to_string(room->maxNum()));

  tap("switch_tab/btn_2");
  EXPECT_TRUE(listed("list_mon").front()->inteam());
  tap("btn_sortDirect");
  // The other direction sorts from the lowest level to the highest.
  EXPECT_TRUE(std::ranges::is_sorted(listed("list_mon"), {}, &MonsterVo::level));
}

TEST_F(MonsterScreens, PickerDistinguishesAChoiceFromRemovingAndClosing) {
  auto answer = make<Answer>();
  // A choice calls take with a monster, the cancel button calls it with null, and closing doesn't
  // call it. Three rounds therefore leave two entries.
  for (auto way : {"MonsterSelectSliderListItem#1", "btn_cancel", "MonsterSelectPanel/btn_close"}) {
    MonsterSelectPanel::modeTeam("teamA", 0, on<&Answer::take>(answer.get()));
    tap(way);
    EXPECT_FALSE(MonsterSelectPanel::getIns()->showing()) << way;
  }
  ASSERT_EQ(answer->picked.size(), 2u);
  EXPECT_TRUE(answer->picked[0] && !answer->picked[1]);

  auto other = ofType(SPRIG, 6);
  // The quality is raised so that the picker has to leave this monster out. Another Sprig must
  // remain, because one is expected in the first row.
  ofType(SPRIG, 1)->quality = 4;
  MonsterSelectPanel::modeSwitch(other, true, {});
  auto offered = listed("list_monster");
  EXPECT_EQ(offered[0]->type, SPRIG);
  EXPECT_TRUE(std::ranges::none_of(offered, [&](auto& mon) { return mon == other || mon->quality == 4; }));
}

TEST_F(MonsterScreens, APositionWithAnUnknownMonsterCanBeRefilled) {
  auto team = TeamCenter::getIns()->getTeamByTeamName("teamA");
  // No monster of the keeper has the id 99. The position must behave like an empty one and open
  // the picker.
  team->monsters.at(0) = 99;
  TeamPanel::getIns()->modeBattleTeam();
  TeamPanel::getIns()->popIn();
  tap("TeamPanel/item_1");
  tap("MonsterSelectSliderListItem#1");
  EXPECT_TRUE(Master->monster(team->monsters.at(0)));
}

TEST_F(MonsterScreens, DoubleTappingAMonsterDoesntOpenThePositionBelow) {
  TeamPanel::getIns()->modeBattleTeam();
  TeamPanel::getIns()->popIn();
  tap("TeamPanel/item_1");
  Tour::until("MonsterSelectSliderListItem#1");
  // The point is taken before the first tap, because the cell disappears with the picker.
  Point fighter = Tour::place("MonsterSelectSliderListItem#1");
  Tour::tapAt(fighter);
  Tour::tapAt(fighter);
  // The first tap chooses the monster and closes the picker. The second hits the same point, where
  // a position of the team lies below.
  EXPECT_FALSE(MonsterSelectPanel::getIns()->showing());
  Tour::gone("MonsterSelectPanel");
  Tour::tapAt(fighter);
  // The same point opens the picker once the old one is gone. This proves that a position really
  // lies there, and that the check above means something.
  EXPECT_TRUE(MonsterSelectPanel::getIns()->showing());
}

TEST_F(MonsterScreens, TutorialPointerFollowsReplacedListCells) {
  Master->history->guide_main = GMain::addMonToTeam3;
  MonsterSelectPanel::modeTeam("teamA", 0, {});
  Tour::until("MonsterSelectPanel/list_monster/ui_card");
  Tour::wait(600);
  auto cell = Tour::need("MonsterSelectSliderListItem");
  Value first(Value::List{list("list_monster")->itemDatas[0]});
  list("list_monster")->setDatas(first);
  list("list_monster")->setDatas(first);  // the second call uses the cells that the first one has left over
  Tour::wait();
  // Makes sure that the cell was really replaced. Otherwise the pointer could pass by staying with
  // the old one.
  ASSERT_NE(Tour::need("MonsterSelectSliderListItem").get(), cell.get());
  follow("MonsterSelectPanel/list_monster/ui_card");
  EXPECT_FALSE(MonsterSelectPanel::getIns()->showing());
}

TEST_F(MonsterScreens, HoldingAPositionShowsItsMonsterOrThePicker) {
  TeamPanel::getIns()->modeBattleTeam();
  TeamPanel::getIns()->popIn();
  auto hold = [] {
    Tour::until("TeamPanel/item_1");
    Tour::press("TeamPanel/item_1");
    // Long enough to count as holding and not as a tap.
    Tour::wait(500);
    Tour::release();
    Tour::wait(500);
  };
  hold();
  EXPECT_TRUE(MonsterViewPanel::getIns()->showing());
  EXPECT_FALSE(MonsterSelectPanel::getIns()->showing());
  MonsterViewPanel::getIns()->showOut();
  // The id 0 marks an empty position. The panel is set up again afterwards, so that it shows the
  // changed team.
  TeamCenter::getIns()->getTeamByTeamName("teamA")->monsters.at(0) = 0;
  TeamPanel::getIns()->modeBattleTeam();
  hold();
  EXPECT_TRUE(MonsterSelectPanel::getIns()->showing());
}

TEST_F(MonsterScreens, AnItemAsksBeforeItWastesStamina) {
  auto& items = Master->bag->items;
  auto drink = *std::ranges::find_if(items, [](auto& item) { return item->para()["ti"].whole() > 0; });
  int owned = drink->num;
  // Leaves the stamina one point short of room for the drink. With a drink of 60 it is 940, and
  // 940 + 60 = 1000 is one more than the limit of 999, hence the overflow of 1 in the question.
  Master->ti = 1000 - drink->para()["ti"].whole();
  UseItemPanel::useItem(drink);
  tap("UseItemPanel/btn_yes");
  EXPECT_NE(question().find("体力溢出：1，"), std::string::npos);
  agree();
  EXPECT_EQ(drink->num, owned - 1);
  EXPECT_FALSE(UseItemPanel::getIns()->showing());
}
