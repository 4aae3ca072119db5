// The bag: which items its tabs and buttons list, and where the buttons of an item's tip lead.
#include "game/centers/goods/bag_center.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "screens/bag/bag_panel.h"
#include "screens/shared/things/drop_list_item.h"
#include "support/cells.h"
#include "support/session.h"
#include "ui/controls/vu_bit_text_field.h"

namespace {
// The tests use both items without checking that they exist, so the bag of the session has to hold
// them from the start.
constexpr int TWIG = 30001, EXCHANGE_BOOK = 10011;

struct Bag : ScreenSession {
  Bag() {
    BagPanel::getIns()->popIn();
    // The panel takes a while to appear; waiting here lets each test tap at once.
    Tour::until("BagPanel");
  }
  static bool listed(int type) { return std::ranges::count(typesIn("list_item"), type) > 0; }
  // Sells the whole stack of an item that must be in the list. The slider is dragged to its end,
  // and the price shown proves that it got there: it has to be count times unit price. Success of
  // the sale isn't checked, so a refused sale can use this too.
  static void sellAll(int type) {
    tapItem("list_item", type);
    Tour::tap("ItemTip/btn_sell");
    Tour::drag("slider_num/btn_rect", 300, 0);
    auto item = BagCenter::getIns()->getByType(type);
    EXPECT_EQ(Tour::text("SellItemPanel/text_money"), "×" + std::to_string(item->num * item->sellMoney()));
    Tour::tap("SellItemPanel/btn_sell");
    waitForReplies();
  }
};
}  // namespace

TEST_F(Bag, SortsAndFiltersUntilTheTabChanges) {
  // Reads the list anew on each call, in the order shown on screen.
  auto qualities = [] {
    auto types = typesIn("list_item");
    std::ranges::transform(types, types.begin(), ItemVo::getQuality);
    return types;
  };
  auto inBagOrder = typesIn("list_item");
  Tour::tap("switch_sort_item/btn_1");
  EXPECT_TRUE(std::ranges::is_sorted(qualities(), std::greater()));
  Tour::tap("btn_sortDirect");
  EXPECT_TRUE(std::ranges::is_sorted(qualities()));

  Tour::tap("switch_tab/btn_3");
  // The sets are compared for equality, so the bag must hold equipment of each part named here,
  // and a button must hide all other parts.
  const std::pair<const char*, std::set<int>> KEYS[] = {{"btn_3", {2}}, {"btn_5", {4, 5}}, {"btn_1", {1, 2, 3, 4, 5}}};
  for (auto& [key, wanted] : KEYS) {
    Tour::tap(std::string("switch_sort_equip/") + key);
    std::set<int> parts;
    for (int type : typesIn("list_item")) parts.insert(EquipVo(type).part());
    EXPECT_EQ(parts, wanted) << key;
    EXPECT_TRUE(std::ranges::is_sorted(qualities())) << key;
  }

  Tour::tap("switch_tab/btn_2");
  // The direction has now been turned twice, and no sort button was tapped on this tab, so the
  // list must be back in its opening order.
  Tour::tap("btn_sortDirect");
  EXPECT_EQ(typesIn("list_item"), inBagOrder);
}

TEST_F(Bag, ResultsShowCountsOfItemsButNotOfEggs) {
  // Fills a single cell directly, without opening a result screen.
  auto countOf = [](const Ref<Object>& won, bool result) {
    auto cell = make<DropListItem>("map.DropCell");
    cell->modeResult = result;
    cell->onData(won);
    return cell->text_num->text();
  };
  EXPECT_EQ(countOf(make<EquipVo>(40101), true), "1");
  EXPECT_EQ(countOf(make<ItemVo>(TWIG, 3), true), "3");
  EXPECT_EQ(countOf(make<ItemVo>(TWIG, 3), false), "");
  EXPECT_EQ(countOf(make<EggVo>(1001010, 2), true), "");
}

TEST_F(Bag, SoldItemsLeaveTheListUnlessTheServerRefuses) {
  auto money = Master->money;
  auto twigs = BagCenter::getIns()->getByType(TWIG);
  // Worked out before the sale, when the stack still has its count.
  int proceeds = twigs->num * twigs->sellMoney();
  // Only the next request is refused, so the second sale goes through.
  server().failNext("itemService/itemSell", LocalServer::REFUSED);
  sellAll(TWIG);
  EXPECT_TRUE(listed(TWIG));
  EXPECT_EQ(Master->money, money);

  sellAll(TWIG);
  EXPECT_FALSE(listed(TWIG));
  // A new login shows that the sale was kept by the server and not just by the open screens.
  logIn("rich");
  EXPECT_EQ(Master->money, money + proceeds);
  EXPECT_EQ(BagCenter::getIns()->getNum(TWIG), 0);
}

TEST_F(Bag, AnItemThatOpensAScreenIsNotUsedUp) {
  int held = BagCenter::getIns()->getNum(EXCHANGE_BOOK);
  tapItem("list_item", EXCHANGE_BOOK);
  Tour::tap("ItemTip/btn_use");
  // The item's count is compared only after its screen has opened, when a wrong deduction could
  // have happened.
  Tour::until("ExchangePanel");
  EXPECT_EQ(BagCenter::getIns()->getNum(EXCHANGE_BOOK), held);
}
