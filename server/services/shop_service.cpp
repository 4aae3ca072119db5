// The shop. It offers the same goods every day, in limited numbers. The discounts rotate.
#include "game/tables/trade_rows.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
constexpr int GOLD_LIST = 1, KE_LIST = 2;

int listOfGood(const Value& good) { return good["money"].whole() > 0 ? GOLD_LIST : KE_LIST; }

double discountOf(const std::string& id) {
  auto& rules = houseRule("shop");
  return (Value(id).whole() + ServerClock::today()) % rules["discountEvery"].whole() == 0 ? rules["discount"].num() : 1;
}

Value shopQuery(Keeper& keeper, const Request&) {
  Value::List forGold, forKe;
  auto bought = Value::object({});
  for (auto& [id, good] : houseRule("shop")["goods"].map()->rows()) {
    int type = Value(id).whole();
    (listOfGood(good) == GOLD_LIST ? forGold : forKe)
        .push_back(Value::object({{"id", type},
                                  {"itemTypeId", type},
                                  {"itemNum", good["itemNum"]},
                                  {"name", Table::shop_info[id].name},
                                  {"money", good["money"].whole()},
                                  {"ke", good["ke"].whole()},
                                  {"discount", discountOf(id)},
                                  {"buyNum", good["buyNum"]}}));
    bought.set(id, keeper.today("shop")[id].whole());
  }
  return Value::object({{"moneyShopList", forGold}, {"keShopList", forKe}, {"shopBuyNum", bought}});
}

Value shopItemBuy(Keeper& keeper, const Request& request) {
  auto id = request.text("shopId");
  auto& good = houseRule("shop")["goods"][id];
  int num = request.number("num", 1, 101);
  require(!good.none() && listOfGood(good) == request.number("shopType", GOLD_LIST, KE_LIST), "没有这件商品。");
  auto& bought = keeper.today("shop");
  bought.add(id, num);
  require(bought[id].whole() <= good["buyNum"].whole(), "今天已经卖完了。");
  auto price = [&](const char* currency) { return discounted(good[currency].whole(), discountOf(id)) * num; };
  keeper.pay({.money = price("money"), .ke = price("ke")});
  return Value::object({{"items", Value::List{giveItem(keeper, Value(id).whole(), good["itemNum"].whole() * num)}},
                        {"costMoney", price("money")},
                        {"costKe", price("ke")}});
}

const Service shopService("shopService", {{"shopQuery", shopQuery}, {"shopItemBuy", shopItemBuy}});
}  // namespace
