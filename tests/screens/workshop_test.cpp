// The forge, the equipment exchange, collection rewards and the library's page: refused requests, limits, and whether
// the game's record equals the server's afterwards.
#include "game/centers/farm/lib_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "screens/library/lib_equip_list_panel.h"
#include "screens/library/lib_view_panel.h"
#include "screens/workshop/equip_maker_panel.h"
#include "story/story_hooks.h"
#include "support/cells.h"
#include "support/session.h"
#include "ui/controls/vu_button.h"
#include "ui/popups/pop_center.h"

namespace {
// STAR_IRON is the material that the forge uses up. The exchange turns a PAN into a SICKLE, and
// INGOT fills the four places of a brew.
constexpr int INGOT = 30008, STAR_IRON = 30012, PAN = 40103, SICKLE = 40104;

struct Workshop : ScreenSession {
  static int held(int type) { return BagCenter::getIns()->getNum(type); }
  // Removes the surplus: with 10 held and num 4, 6 go. The player must hold at least num, or the
  // difference is negative.
  static void keepOnly(int type, int num) { BagCenter::getIns()->subNumByType(type, held(type) - num); }
  static bool enabled(const char* button) { return std::dynamic_pointer_cast<VuButton>(Tour::need(button))->enabled(); }

  // Everything a request can cost or bring, in one map that can be compared. Money and ke use the
  // keys -1 and -2, which no item type here has. Several entries of one type are added up.
  static auto goods() {
    std::map<int, int64_t> all{{-1, Master->money}, {-2, Master->ke}};
    for (auto& item : Master->bag->items) all[item->type] += item->num;
    return all;
  }
  // The second login loads the server's record in place of the game's, so checks after this call
  // see what the server stored.
  void expectServerAgrees() {
    auto here = goods();
    logIn("rich");
    EXPECT_EQ(goods(), here);
  }

  // The server refuses the first tap, which must cost nothing. The second one succeeds.
  static void tapTwice(const std::string& button, const char* path) {
    auto before = goods();
    server().failNext(path, LocalServer::REFUSED);
    Tour::tap(button);
    waitForReplies();
    // The tap must really have sent the request. Otherwise a button that does nothing would also
    // leave the goods unchanged.
    EXPECT_FALSE(server().failurePending()) << path;
    EXPECT_EQ(goods(), before) << path;
    Tour::tap(button);
    waitForReplies();
    EXPECT_NE(goods(), before) << path;
  }
  static void pick(const std::string& place, int type) {
    Tour::tap(place);
    Tour::until("ItemSelectPanel");
    tapItem("ItemSelectPanel/list_item", type);
    Tour::gone("ItemSelectPanel");
  }
  static void openAlchemy() {
    MasterCenter::getIns()->goCity(1);
    waitForReplies();
    EquipMakerPanel::getIns()->popIn();
    Tour::until("EquipMakerPanel");
  }
  // The start button is checked before each pick, so it must still be disabled with three places
  // filled. Each place takes one piece, so four must be available.
  static void fill(int type) {
    for (auto place : {"ui_item1", "ui_item2", "ui_item3", "ui_item4"}) {
      EXPECT_FALSE(enabled("btn_start"));
      pick(place, type);
    }
  }
};
}  // namespace

TEST_F(Workshop, BrewingCostsTheShownPriceAndEndsOnTime) {
  openAlchemy();
  fill(INGOT);
  // Money and ingots are noted before the first tap, so the differences below include the refused
  // attempt as well as the successful one.
  auto money = Master->money;
  int ingots = held(INGOT);
  auto price = Tour::text("text_cost");
  tapTwice("btn_start", "alchemyStackService/alchemyStart");
  EXPECT_EQ("×" + std::to_string(money - Master->money), price);
  EXPECT_EQ(BagCenter::getIns()->getByType(INGOT)->showNum(), ingots - 4);

  // The brew ends while the keeper is choosing tickets, so no ticket may be sent.
  server().failNext("alchemyStackService/alchemySpeed", LocalServer::REFUSED);
  Tour::tap("btn_speed");
  Tour::until("UseItemPanel");
  // Lets the rest of the brewing time pass while the ticket panel is still open.
  clock(Master->alchemyStacks[0]->leftTime());
  Tour::tap("UseItemPanel/btn_yes");
  Tour::gone("UseItemPanel");
  // The refusal prepared above is still unused, which proves that confirming the panel sent no
  // speed request.
  EXPECT_TRUE(server().failurePending());

  // The device's date was ahead and is corrected: the brew must go on.
  server().moveDate(-86400);
  // By then the game has sent a request. The server counts the time from that request.
  Tour::wait(5000);
  EXPECT_TRUE(Tour::shows("btn_speed"));
  // The time left is read again, because the date has moved since the last reading.
  clock(Master->alchemyStacks[0]->leftTime());

  // A refused completion must not hand out the product. After the accepted one it is the last item
  // in the bag, which the next check relies on.
  tapTwice("EquipMakerPanelUI/mc_mov", "alchemyStackService/alchemyComplete");
  Tour::until("EquipMakerCompletePanel");
  EXPECT_EQ(Tour::text("EquipMakerCompletePanel/text_name"), Master->bag->items.back()->name());
  Tour::tap("EquipMakerCompletePanel/btn_yes");
  Tour::gone("EquipMakerCompletePanel");
  EXPECT_EQ(Tour::text("text_cost"), "×0");

  // Buys places until the button for another one disappears. The replies must arrive before the
  // condition is checked again, because a purchase decides whether the button stays.
  while (Tour::shows(*Tour::find("ui_stackList/btn_add"))) {
    Tour::tap("ui_stackList/btn_add");
    Tour::until("TRELYesNoPanel");
    Tour::tap("TRELYesNoPanel/lbtn_yes");
    Tour::gone("TRELYesNoPanel");
    waitForReplies();
  }
  expectServerAgrees();
  // Counted after the new login, so these are the four places that the server knows.
  EXPECT_EQ(Master->alchemyStacks.size(), 4u);
}

TEST_F(Workshop, PlacedMaterialsStayReservedUntilThePlayerLeaves) {
  // Exactly one ingot for each place, so that none is left to choose once all four are filled.
  keepOnly(INGOT, 4);
  Master->money = 0;
  openAlchemy();
  fill(INGOT);
  Tour::tap("btn_start");
  Tour::until("TRELYesPanel");
  EXPECT_EQ(Tour::text("TRELYesPanel/text_content"), "没有足够的金币！");
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::gone("TRELYesPanel");
  Tour::tap("ui_item1");
  Tour::until("ItemSelectPanel");
  // The four ingots are still in the bag, but they lie in the places and may not be offered a
  // second time.
  EXPECT_EQ(std::ranges::count(typesIn("ItemSelectPanel/list_item"), INGOT), 0);
  Tour::tap("ItemSelectPanel/btn_close");
  Tour::until("btn_bag");
  Tour::tap("btn_bag");
  // Leaving for the bag ends the reservation, so the shown number is 4 again and not 0.
  EXPECT_EQ(BagCenter::getIns()->getByType(INGOT)->showNum(), 4);
}

TEST_F(Workshop, ForgeMakesTheShownPieceBeforeTheStoryContinues) {
  storyOpensEquipExchange(done());
  Tour::until("EquipExchangePanel");
  int pans = held(PAN), sickles = held(SICKLE);
  pick("ui_before", PAN);
  EXPECT_EQ(Tour::text("ui_after/text_name"), ItemVo::getName(SICKLE));
  tapTwice("btn_dazao", "itemService/itemExchange");
  // tapTwice only shows that something changed. This checks that exactly one pan became one
  // sickle.
  EXPECT_EQ(std::pair(held(PAN), held(SICKLE)), std::pair(pans - 1, sickles + 1));
  Tour::wait(1500);
  Tour::tap("mc_board");
  Tour::gone("RewardShowPanel");
  Tour::tap("btn_skip");  // skips the smith's comment
  Tour::gone("StoryPanel");
  EXPECT_FALSE(enabled("btn_dazao"));
  // The forging alone doesn't let the story go on. Its callback runs only when the panel is
  // closed.
  EXPECT_EQ(outcome(), "");
  Tour::tap("EquipExchangePanel/btn_close");
  EXPECT_EQ(outcome(), "done");
  expectServerAgrees();
}

TEST_F(Workshop, ForgeShowsThePieceThatTheServerWillTake) {
  auto pans = [] {
    std::vector<int64_t> ids;
    for (auto& item : Master->bag->items)
      if (item->type == PAN && !item->worn()) ids.push_back(item->id);
    return ids;
  };
  // With a single pan the first and the last would be the same piece, and the checks below
  // couldn't tell them apart.
  ASSERT_GT(pans().size(), 1u);
  auto shop = ShopCenter::getIns();
  EXPECT_EQ(shop->pieceFor(BagCenter::getIns()->getById(pans().back()))->id, pans().back());
  // Without a choice of the piece, the first pan that isn't worn is taken, whichever one the
  // player picked.
  shop->choosesPiece = false;
  EXPECT_EQ(shop->pieceFor(BagCenter::getIns()->getById(pans().back()))->id, pans().front());
  // Asks for the last pan although the first will be taken. The game must remove the same piece as
  // the server, which the comparison of ids after the login shows.
  shop->exchangeItem("51", 1, done(), false, refused(), pans().back());
  waitForReplies();
  EXPECT_EQ(outcome(), "done");
  auto here = pans();
  logIn("rich");
  EXPECT_EQ(pans(), here);
}

TEST_F(Workshop, ForgeIsDisabledWithoutEnoughMaterial) {
  // One piece is too few for the exchange, so the button must stay disabled even with a pan in
  // place.
  keepOnly(STAR_IRON, 1);
  storyOpensEquipExchange();
  Tour::until("EquipExchangePanel");
  pick("ui_before", PAN);
  EXPECT_FALSE(enabled("btn_dazao"));
}

TEST_F(Workshop, CollectionRewardsCanBeClaimedOnceAtTheirThreshold) {
  int second = Table::activity_info.monColAchi[1]["achi"].whole();
  // Exactly as many entries as the second reward requires. The table counts from 0 and the panel's
  // items from 1, so index 1 is #2, while #3 must still be out of reach.
  Master->history->monLib.resize(Table::achi_info[second].achiPara["num"].whole());
  showMonCol();
  Tour::until("MonColPanel");
  EXPECT_FALSE(enabled("MonColSliderItem#3/btn_getReward"));
  tapTwice("MonColSliderItem#2/btn_getReward", "historyService/hisAchiComplete");
  Tour::wait(1500);
  Tour::tap("mc_board");
  Tour::gone("RewardShowPanel");
  Tour::gone("MonColSliderItem#2/btn_getReward", 500);
  expectServerAgrees();
  EXPECT_TRUE(AchiCenter::getIns()->checkAchiFinished(second));
}

TEST_F(Workshop, LibraryCountsAllEquipmentEverOwned) {
  // The count follows this history and not the bag: one entry has to give a text that starts with
  // "1/".
  Master->history->equipLib = {std::to_string(PAN)};
  LibEquipListPanel::getIns()->popIn();
  Tour::until("LibEquipListPanel");
  EXPECT_TRUE(Tour::text("LibEquipListPanel/text_empty").starts_with("1/"));
}

TEST_F(Workshop, LibraryPageAndBondedMonsterLinkToEachOther) {
  // Without an entry to show, the call must open nothing.
  LibViewPanel::show(nullptr, nullptr);
  EXPECT_FALSE(PopCenter::getIns()->topPanel());

  auto mon = MonsterCenter::getIns()->getStoreMon().front();
  mon->entangle = true;
  LibViewPanel::show(LibCenter::getIns()->getLibByType(mon->type), nullptr);
  Tour::until("LibViewPanel");
  Tour::tap("LibViewPanel/mc_entangle");
  Tour::until("MonsterViewPanel");
  // Opens the page in the same way as the button on the monster's card.
  LibViewPanel::show(LibCenter::getIns()->getLibByType(mon->type), nullptr);
  // The page now lies over the monster's panel. Its link must close the page and lead back to that
  // panel.
  Tour::until("LibViewPanel/mc_entangle");
  Tour::tap("LibViewPanel/mc_entangle");
  Tour::gone("LibViewPanel");
  Tour::until("MonsterViewPanel");
}
