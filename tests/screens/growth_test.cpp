// Potential, growth switch, potion, fine breeding, costumes and bonds: refused requests, limits, and whether the game's
// record still equals the server's.
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/bag_vo.h"
#include "game/model/growth_attributes.h"
#include "game/model/task_vo.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "screens/growth/cz_add_panel.h"
#include "screens/growth/growth_switch_panel.h"
#include "screens/growth/set_skin_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/shared/places/task_start_panel.h"
#include "support/cells.h"
#include "support/session.h"
#include "ui/popups/pop_center.h"

namespace {
// The first two are types of monsters, the others are types of items in the bag.
constexpr int GROWN_SPRIG = 1001010, HAT = 3013010, GROWTH_POTION = 10007, RAINCOAT_TICKET = 10009, WOOL = 31004;

// The tests work by comparison: record() notes the keeper's belongings, tapTwice() compares them
// around a refused and a successful request, and expectServerAgrees() compares them with what a
// new login brings.
struct Growth : ScreenSession {
  static int held(int type) { return BagCenter::getIns()->getNum(type); }
  // Returns the first match and throws if there is none, so callers can use the result without a
  // check. Monsters found before a login belong to the old record and have to be looked up again
  // after it.
  static Ref<MonsterVo> ofType(int type, int level) {
    for (auto& mon : Master->monsters)
      if (mon->type == type && mon->level == level) return mon;
    throw std::runtime_error("the keeper has no such monster");
  }
  // Waits for the button first, so that tests can name the buttons of several screens in a row
  // without waits of their own.
  static void tap(const std::string& path) {
    Tour::until(path);
    Tour::tap(path);
    Tour::wait(100);
  }
  static void open(const Ref<MonsterVo>& mon, const std::string& button) {
    MonsterViewPanel::show(mon);
    tap("MonsterViewPanel/" + button);
  }
  // Opens the choice by a tap on the card, and returns once the list has closed again.
  static void pick(const std::string& card, const Ref<MonsterVo>& mon) {
    tap(card + "/ui_card");
    Tour::until("MonsterSelectPanel/btn_close");
    auto list = std::dynamic_pointer_cast<VuSliderList>(Tour::need("list_monster"));
    list->setDatas(Value::List{Value(mon)});  // lists only this monster, so that the test needn't scroll
    tap("MonsterSelectSliderListItem#1");
    Tour::gone("MonsterSelectPanel");
  }

  // Returns everything that growing can cost or change.
  static auto record() {
    std::map<std::string, std::vector<double>> all{{"gold", {double(Master->money)}}};
    // Items that are used up are left out, so an entry with 0 and a missing entry count as equal.
    for (auto& item : Master->bag->items)
      if (item->num > 0) all["item " + std::to_string(item->type)] = {double(held(item->type))};
    for (auto& mon : Master->monsters) {
      auto& facts = all["monster " + std::to_string(mon->id)];
      // A monster that is still in a nest has numbers from breeding, and these are kept with its
      // nest. For the others the potential, growth and quality of each attribute are noted.
      auto stack = StackCenter::getIns()->getStackByMonster(mon->id);
      for (auto& attribute : GROWTH_ATTRIBUTES)
        if (stack)
          facts.push_back((*stack).*attribute.bred);
        else
          facts.insert(facts.end(),
                       {(*mon).*attribute.potential, (*mon).*attribute.growth, double((*mon).*attribute.quality)});
      // What follows applies to hatched monsters only.
      if (stack) continue;
      for (int fact : {mon->hp(), mon->atk(), mon->def(), mon->dex(), mon->potentialLevel, mon->skin, mon->feel,
                       int(mon->entangle), mon->entangleLevel, int(mon->entangleSkill.size())})
        facts.push_back(fact);
    }
    return all;
  }
  void expectServerAgrees() {
    // The game's state has to be noted first, because the login replaces it with the server's.
    auto here = record();
    logIn("rich");
    auto there = record();
    // A key that is missing here gives an empty list and so a difference. The second loop finds
    // the opposite case, entries that only the game has.
    for (auto& [what, facts] : there) EXPECT_EQ(here[what], facts) << what;
    for (auto& [what, facts] : here) EXPECT_TRUE(there.contains(what)) << what;
  }

  // The server refuses the first try, which must change nothing. The second try succeeds.
  static void tapTwice(std::initializer_list<std::string> taps, const std::string& path) {
    auto before = record();
    server().failNext(path, LocalServer::REFUSED);
    for (auto& button : taps) tap(button);
    // The refusal must have been used up. If the taps sent no request to this path, an unchanged
    // record would prove nothing.
    EXPECT_FALSE(server().failurePending()) << path;
    EXPECT_TRUE(record() == before) << path;
    Tour::wait(500);
    // All taps are repeated from the first one, so the screen must have returned to where it was
    // before the refusal.
    for (auto& button : taps) tap(button);
    EXPECT_FALSE(record() == before) << path;
  }
};

// Follows one monster from the first bond to the last level. The monster is taken while the
// fixture is constructed, so after a login it has to be fetched again.
struct Bond : Growth {
  Ref<MonsterVo> mon = ofType(HAT, 6);

  static std::string road(int level) { return "ui_entangle" + std::to_string(level) + "/"; }
  static bool arriving() { return std::dynamic_pointer_cast<Clip>(Tour::need("EntanglePanel/mc_keeper"))->isPlaying(); }
  // Gives wool until the affection is at its maximum, with an hour between the gifts. The limit of
  // 20 ends the loop if the gifts have no effect.
  void spoil() {
    for (int gifts = 0; gifts < 20 && mon->feel < mon->maxFeel(); ++gifts) {
      clock(3600);
      MonsterCenter::getIns()->gift(mon->id, BagCenter::getIns()->getByType(WOOL)->id, false, done());
      waitForReplies();
    }
  }
  static void skipStory() {
    // Picks answers and skips texts until the step is over, for at most 100 rounds of 200
    // milliseconds, so a story that hangs can't hold up the test.
    for (int frames = 0; frames < 100 && TaskStartPanel::getIns()->running(); ++frames) {
      for (auto way : {"FenOptionItemUI", "StoryPanel/btn_skip"})
        if (Tour::reachable(way)) Tour::tap(way);
      Tour::wait(200);
    }
    Tour::until("EntanglePanel/btn_close");
  }
  void playQuest(int level) {
    // Levels count from 1 and the list of quests from 0: level 1 takes entry 0.
    auto task = TaskCenter::getIns()->getLocalTaskByTypeId(mon->entangleTask()[level - 1L].text());
    // An assertion in here leaves only this function, which is why the caller wraps it in
    // ASSERT_NO_FATAL_FAILURE.
    ASSERT_TRUE(task);
    while (task->stepVo) {  // players start each step by a tap on the monster, which waits on the ranch
      auto step = task->stepVo;
      TaskStartPanel::getIns()->start(task);
      skipStory();
      // Without progress the loop would repeat the same step for ever.
      ASSERT_NE(task->stepVo, step);
    }
    TaskCenter::getIns()->finishTask(task->id, task->typeId, done());
    Tour::until("RewardShowPanel");
    Tour::wait(1500);
    tap("RewardShowPanel");
    Tour::until("EntanglePanel/btn_close");
  }
};
}  // namespace

TEST_F(Growth, PotentialLevelUpNeedsAllAttributesAtMaximum) {
  constexpr int DEW = 21011;
  open(ofType(HAT, 6), "btn_potential");
  // The successful try already raises hp once. The loop below does the rest.
  tapTwice({"PotentialPanel/btn_hp"}, "monsterService/monsterPotentialUpgrade");
  for (auto& attribute : GROWTH_ATTRIBUTES) {
    EXPECT_FALSE(Tour::reachable("btn_levelUp")) << attribute.name;
    auto can = std::string("PotentialPanel/btn_") + attribute.name;
    // The button disappears when the attribute is at its maximum. The limit of ten keeps a button
    // that stays from holding the loop.
    for (int stones = 0; stones < 10 && Tour::shows(can); ++stones) tap(can);
  }
  int before = held(DEW);
  auto cost = Tour::text("text_costItem1Num");
  tapTwice({"btn_levelUp"}, "monsterService/monsterPotentialLevelUpgrade");
  // What was really taken is compared with the price shown before: from 12 to 9 gives "×3".
  EXPECT_EQ("×" + std::to_string(before - held(DEW)), cost);
  EXPECT_EQ(Tour::text("PotentialPanel/text_maxLevel"), "20");
  // The new level has raised the maximum, so the attributes can grow again.
  EXPECT_TRUE(Tour::shows("PotentialPanel/btn_hp"));
  expectServerAgrees();
}

TEST_F(Growth, GrowthSwitchNeedsTwoOfOneSpeciesAndGold) {
  auto one = ofType(HAT, 1), other = ofType(HAT, 6);
  GrowthSwitchPanel::getIns()->popIn();
  pick("ui_growth1", one);
  // A different species is chosen first: the screen must show its refusal and hide the button for
  // the exchange.
  pick("ui_growth2", ofType(GROWN_SPRIG, 1));
  EXPECT_TRUE(Tour::shows("mc_denile") && !Tour::shows("GrowthSwitchPanel/btn_yes"));
  pick("ui_growth2", other);

  int price = std::stoi(Tour::text("text_cost"));
  // With one coin too few the tap must change nothing. The gold is put back afterwards, because
  // the later comparisons count on the real amount.
  auto gold = std::exchange(Master->money, price - 1);
  tap("GrowthSwitchPanel/btn_yes");
  EXPECT_TRUE(Tour::shows("GrowthSwitchPanel/btn_yes"));
  Master->money = gold;

  auto values = [](const std::string& card) { return Tour::text(card + "/text_hp") + Tour::text(card + "/text_atk"); };
  auto left = values("ui_growth1"), right = values("ui_growth2");
  // Two equal cards would make the exchange invisible, so the test would have no meaning.
  ASSERT_NE(left, right);
  tapTwice({"GrowthSwitchPanel/btn_yes"}, "monsterService/monsterExchange");
  Tour::wait(2500);
  // The values have changed sides, left to right and right to left.
  EXPECT_EQ(std::pair(values("ui_growth1"), values("ui_growth2")), std::pair(right, left));
  EXPECT_EQ(Master->money, gold - price);
  expectServerAgrees();
}

TEST_F(Growth, GrowthPotionsCompareValuesAndCanBeRepeated) {
  // The monster with the lowest quality is taken, as it has the most room for a change.
  auto weakest = std::ranges::min(MonsterCenter::getIns()->getStoreMon(), {}, &MonsterVo::quality);
  make<CzAddPanel>()->popIn();
  pick("ui_growth1", weakest);
  auto before = Tour::text("ui_growth1");
  int potions = held(GROWTH_POTION);
  tapTwice({"CzAddPanel/btn_yes"}, "monsterService/monsterQualification");
  Tour::wait(1000);
  auto after = Tour::text("ui_growth2");
  // The left card keeps the old values and the right one shows the result, so that players can
  // compare them.
  EXPECT_EQ(Tour::text("ui_growth1"), before);
  EXPECT_NE(after, before);
  tap("btn_continue");
  Tour::wait(1000);
  // Continuing makes the last result the new starting point on the left.
  EXPECT_EQ(Tour::text("ui_growth1"), after);
  tap("CzAddPanel/btn_yes");
  // One potion went to the successful try above and one to this tap. The refused try must not have
  // cost any.
  EXPECT_EQ(held(GROWTH_POTION), potions - 2);
  expectServerAgrees();
}

TEST_F(Growth, FineBreedingStopsAtTheProficiencyLimitOrHatching) {
  auto egg = MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_STACK).at(0);
  open(egg, "btn_jxh");
  tapTwice({"JxhPanel/btn_def"}, "stackService/stackGrowthNumber");
  EXPECT_EQ(Tour::text("text_defNum"), "1/2");
  // The def row shows 1 of 2, yet hp can't be raised: the limit of the proficiency level is
  // reached, and a message says so.
  tap("JxhPanel/btn_hp");
  EXPECT_EQ(Tour::text("TRELYesPanel/text_content"), "已达到当前培育熟练等级的最高可培育次数！");
  tap("TRELYesPanel/lbtn_yes");
  // This is long enough for the egg to hatch. The screen has to close by itself, as there is
  // nothing left to breed.
  clock(400);
  Tour::gone("JxhPanel", 2000);
  expectServerAgrees();
}

TEST_F(Growth, OnlyOwnedCostumesCanBeWornOutsideTheLibrary) {
  auto mon = ofType(GROWN_SPRIG, 1);
  int hp = mon->hp();
  open(mon, "btn_skin");
  tap("SkinSliderListItem#2");
  // A costume that the keeper doesn't own offers neither of the two buttons here.
  EXPECT_FALSE(Tour::shows("SetSkinPanel/btn_use") || Tour::shows("btn_view"));
  tap("SetSkinPanel/btn_close");
  BagCenter::getIns()->useItem(BagCenter::getIns()->getByType(RAINCOAT_TICKET)->id, 1, done());
  Tour::wait(1000);
  PopCenter::getIns()->closeAll(true);

  // The library offers a view of a costume but no way to wear it. The same entry can be worn
  // below, when the screen is opened from the monster itself.
  SetSkinPanel::show(mon->clone(), SetSkinPanel::LIB);
  tap("SkinSliderListItem#1");
  EXPECT_TRUE(Tour::shows("btn_view") && !Tour::shows("SetSkinPanel/btn_use"));
  tap("SetSkinPanel/btn_close");
  Tour::gone("SetSkinPanel");

  open(mon, "btn_skin");
  tap("SkinSliderListItem#1");
  tapTwice({"SetSkinPanel/btn_use"}, "monsterService/monsterSetSkin");
  EXPECT_TRUE(Tour::shows("SkinSliderListItem#1/mc_used") && !Tour::shows("SkinSliderListItem#2/mc_used"));
  // The costume adds 40 to the value that was noted before anything was worn.
  EXPECT_EQ(mon->hp(), hp + 40);
  expectServerAgrees();
}

TEST_F(Bond, BondIsOfferedOnlyWithEnoughAffection) {
  // The affection is just enough for a bond, as the next test shows, so a single point less must
  // already prevent it.
  --mon->feel;
  open(mon, "btn_entangle");
  EXPECT_EQ(Tour::text("ui_no/text_msg"), "好感不足");
  EXPECT_FALSE(Tour::shows("btn_makeEntangle"));
}

TEST_F(Bond, EachLevelNeedsItsQuestAndGivesASkill) {
  open(mon, "btn_entangle");
  tapTwice({"btn_makeEntangle"}, "monsterService/monsterMakeEntangle");
  for (int level = 1; level <= 4; ++level) {
    SCOPED_TRACE(level);
    ASSERT_NO_FATAL_FAILURE(playQuest(level));
    if (level > 1) {
      // From level 2 on the quest opens the way, but the next level also needs affection, which is
      // why gifts follow.
      tap(road(level) + "mc_lock");
      ASSERT_EQ(mon->entangleLevel, level - 1) << "the quest alone doesn't raise the level of the bond";
      spoil();
    }
    tapTwice({road(level) + "ui_skill"}, "monsterService/monsterEntangleLevelUp");
    // The keeper's arrival belongs to the last level, so it must not play earlier.
    EXPECT_EQ(arriving(), level == 4);
    if (arriving()) Tour::wait(1000);  // until the keeper has arrived, taps don't open the choice
    tapTwice({road(level) + "mc_add", "list_list/container_img"}, "monsterService/monsterSetEntangleSkill");
  }
  // The monster is read through the test's own variable, so after the login below this reports on
  // the newly loaded one.
  auto bonuses = [&] { return std::pair<double, double>(mon->abilityAdd.hp, Master->globalAdd.hp); };
  auto given = [](const char* skill) { return Table::entangle_info.entangleSkill[skill]["ability"]["hp"].num(); };
  EXPECT_EQ(bonuses(), std::pair(given("hp1"), given("hp2")))
      << "the bond has one skill for the monster itself, and one for all monsters";
  PopCenter::getIns()->closeAll(true);
  expectServerAgrees();

  // The login inside expectServerAgrees has loaded a new record, so the old monster no longer
  // belongs to the keeper.
  open(mon = ofType(HAT, 6), "btn_entangle");
  EXPECT_FALSE(arriving()) << "the arrival is only shown once";
  tapTwice({"btn_reset", "TRELYesNoPanel/lbtn_yes"}, "monsterService/monsterResetEntangleSkill");
  // The reset removes both bonuses, but the fourth place remains open for a new choice: the level
  // itself isn't lost.
  EXPECT_EQ(bonuses(), std::pair(0.0, 0.0));
  EXPECT_TRUE(Tour::shows(road(4) + "mc_add"));
  expectServerAgrees();
}
