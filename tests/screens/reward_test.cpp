// Cards and strips that show items, the reveal of rewards, and the level-up after the reveal.
#include "game/centers/goods/bag_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/item_vo.h"
#include "screens/home/setting_panel.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/shared/tutorial/battle_guide_panel.h"
#include "support/session.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/hints/tip_driver.h"

namespace {
// A place off the item cards. A tap here can turn the page or close the reveal, while a tap on a
// card can't.
constexpr Point BESIDE{320, 1000};

// Entry i is worth i coins, so the number on a card tells which entry it shows.
RewardList coins(int lines) {
  RewardList all;
  for (int i = 1; i <= lines; ++i) all.push_back(make<RewardShowVo>(RewardType::MONEY, i));
  return all;
}

std::string tipOf(const Ref<Node>& node) {
  auto tip = TipDriver::getInstance()->showTip(node);
  return tip ? tip->data().text() : "none";
}
}  // namespace

struct RewardScreens : ScreenSession {
  RewardScreens() : ScreenSession("evening") {}
};

TEST_F(RewardScreens, RewardPagesTurnOnlyWhenFullyShown) {
  RewardShowPanel::show(coins(9), done(), false);
  Tour::wait(600);
  // This tap comes during the reveal and must not turn the page. Neither may the tap on item_1, so
  // the page is still 1/2 below.
  Tour::tapAt(BESIDE);
  Tour::wait(600);
  Tour::tap("item_1");
  EXPECT_EQ(Tour::text("text_page"), "1/2");
  Tour::tapAt(BESIDE);
  Tour::wait(200);
  EXPECT_EQ(Tour::text("text_page"), "2/2");
  // A page holds eight rewards, so the ninth stands alone on page two, and item_2 has to be hidden
  // there.
  EXPECT_EQ(Tour::text("item_1"), "9");
  EXPECT_FALSE(Tour::shows(*Tour::find("item_2")));
  EXPECT_EQ(outcome(), "");
  Tour::tapAt(BESIDE);
  EXPECT_EQ(outcome(), "done");
}

TEST_F(RewardScreens, ASecondRewardScreenNotifiesBothCallers) {
  RewardShowPanel::show(coins(1), done());
  make<SettingPanel>()->popIn();
  // An empty list shows nothing to collect, but its caller must still be notified, after the first
  // one.
  RewardShowPanel::show({}, refused(), false);
  Tour::wait(400);
  Tour::tapAt(BESIDE);
  Tour::wait(400);
  EXPECT_EQ(outcome(), "done refused");
}

TEST_F(RewardScreens, ACoveredLevelUpReappearsWithTheNextOne) {
  showLevelUp(done());
  // Covers the first level-up before it is answered. One tap at the end then has to notify both
  // callers, in the order of their calls.
  make<SettingPanel>()->popIn();
  showLevelUp(refused());
  Tour::wait(1500);
  Tour::tap("LevelUpPanel");
  EXPECT_EQ(outcome(), "done refused");
}

TEST_F(RewardScreens, ItemCardsShowWhetherEnoughIsOwned) {
  constexpr int MATERIAL = 30001, SPECIES = 1001010;
  int held = BagCenter::getIns()->getNum(MATERIAL);
  auto card = make<ItemCardUI>("kit.ItemCard");
  stage->addChild(card);
  auto colour = [&] { return card->text_num->text_text->format().colour; };
  card->modeNeed = true;
  // Asks for one more than the bag holds, the smallest shortage, which turns the number red.
  // Exactly the held amount is enough and stays white.
  card->onItemByType(MATERIAL, held + 1);
  EXPECT_EQ(colour(), 0xFF3E3Eu);
  EXPECT_NE(tipOf(card).find("拥有:" + std::to_string(held)), std::string::npos);
  card->onItemByType(MATERIAL, held);
  EXPECT_EQ(colour(), 0xFFFFFFu);
  card->onItemByType(SPECIES);
  EXPECT_EQ(describe(card->getItem()).kind, Thing::EGG);
  // A card that is used again must not keep the tip of its former item.
  card->reset();
  EXPECT_EQ(tipOf(card), "none");
  card->onAutoData(make<RewardShowVo>(RewardType::MONEY, 500));
  EXPECT_EQ(tipOf(card), "金币*500");
}

TEST_F(RewardScreens, BattleTutorialCanBeReadAgain) {
  make<BattleGuidePanel>("", done())->popIn();
  // Returns how many taps led to the question. The limit of 20 ends the loop if the question never
  // comes.
  auto readToTheQuestion = [] {
    int taps = 0;
    Tour::wait(400);
    for (; !Tour::find("TRELYesNoPanel") && taps < 20; ++taps) Tour::tapAt(BESIDE);
    Tour::wait(400);
    return taps;
  };
  int pages = readToTheQuestion();
  Tour::tap("lbtn_no");
  // The same number of taps means that "no" started the tutorial again from its first page.
  EXPECT_EQ(readToTheQuestion(), pages);
  EXPECT_EQ(outcome(), "");
  Tour::tap("lbtn_yes");
  EXPECT_EQ(outcome(), "done");
}
