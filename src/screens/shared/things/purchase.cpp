/*
 * Refuses a purchase that the player can't pay for, and otherwise passes `buy` on to a question
 * that names the price and the goods.
 */
#include "screens/shared/things/purchase.h"

#include "game/centers/session/game.h"
#include "game/model/cp.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

// Compares the lowered amount, not the full price. Having exactly that amount is enough.
bool Price::affordable() const { return (currency == MONEY ? Master->money : Master->ke) >= amount(); }

std::string Price::text() const {
  auto number = std::to_string(amount());
  // With `full` at 100 and `discount` at 0.8, the text gives the lowered amount and then 100 in
  // brackets.
  bool lowered = discount < 1;
  if (currency == MONEY) return CP::money(number + (lowered ? lang("金币（原价{0}）", full) : lang("金币")));
  return CP::ke(number + (lowered ? lang("氪金（原价{0}）", full) : lang("氪金")));
}

void confirmPurchase(const Price& price, const std::string& goods, const Callback<>& buy) {
  if (!price.affordable())
    return Alert::refuse(price.currency == Price::MONEY ? lang("没有足够的金币！") : lang("没有足够的氪金！"));
  Alert::yesno(lang("购买商品"), lang("确认要消费 {0} 购买 {1} 吗？", price.text(), CP::item(goods)), buy);
}
