/*
 * Lists goods with price, discount and remaining number, and takes a purchase from the tap to its
 * result. show() hands the entries to the list, whose cells work out price and stock from them. A
 * tap passes through buy(), the list's selection and a confirmation in buyHandler() to buyItem(),
 * which sends the order to ShopCenter. Success redraws the cells and calls onBought; onRefused is
 * handed over with the order, so the owner has to set it beforehand.
 */
#include "screens/shop/shop_shelf.h"

#include "game/centers/goods/shop_center.h"
#include "game/centers/session/game.h"
#include "game/model/cp.h"
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/numbers.h"
#include "game/model/qel_calendar.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "game/rules/rule.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

namespace {
struct Price {
  using enum Currency;
  Currency currency;
  int full;
  double discount;  // the share of the full price that has to be paid

  int amount() const { return discounted(full, discount); }
  std::string text() const {
    auto number = std::to_string(amount());
    bool lowered = discount < 1;
    if (currency == MONEY) return CP::money(number + (lowered ? lang("金币（原价{0}）", full) : lang("金币")));
    return CP::ke(number + (lowered ? lang("氪金（原价{0}）", full) : lang("氪金")));
  }
};

// An entry with a positive money value is sold for gold, any other for its ke value. Without a
// discount field the share is 1, the full price. For example, money 500 and discount 0.8 give
// MONEY, 500 and 0.8.
Price priceOf(const Value& entry) {
  bool gold = entry["money"].whole() > 0;
  return {gold ? Price::MONEY : Price::KE, entry[gold ? "money" : "ke"].whole(), entry["discount"].num(1)};
}

Ref<ItemVo> goodsOf(const Value& entry) { return itemOfType(entry["itemTypeId"].whole(), entry["itemNum"].whole()); }
std::string nameOf(const Value& entry) { return goodsOf(entry)->name() + "×" + entry["itemNum"].text(); }

// Japanese shows the part taken off, the other languages the part left to pay, in tenths. A share
// of 0.8 gives 20%OFF or 8折. The rounding is needed because (1 - 0.8) * 100 is slightly less than
// 20 in floating point.
std::string discountText(double discount) {
  if (QelCenter::lang == QelCenter::LANG_JP) return numberText(roundHalfUp((1 - discount) * 100)) + "%OFF";
  return numberText(Thousandths(discount * 10)) + lang("折");
}

// True during the minutes 23:59 and 00:01, but not during 00:00. Nothing can be bought then, because the server changes
// its goods around midnight.
bool restocking() {
  auto now = QelCalendar::getShowDate();
  int time = now.hour * 100 + now.minute;
  return time == 2359 || time == 1;
}

class ShopSliderItem : public VuSliderListItem {
 public:
  ShopSliderItem() : VuSliderListItem("ui.ShopSliderListItemUI") {}
  Ref<ItemSliderListItemMiddle> ui_itemCard = make<ItemSliderListItemMiddle>("");
  Ref<TextField> text_name, text_buyNum, text_discount, text_money, text_ke;
  Ref<Node> mc_discount, mc_money, mc_ke;
  Ref<VuLightButton> btn_buy;
  FIELDS(VuSliderListItem, ui_itemCard, text_name, text_buyNum, text_discount, text_money, text_ke, mc_discount,
         mc_money, mc_ke, btn_buy)

  void onSkinComplete() override {
    ui_itemCard->desTipMode = true;
    btn_buy->onClick(on<&ShopSliderItem::buy>(this));
  }

  void onData(const Value& entry) override {
    auto price = priceOf(entry);
    bool gold = price.currency == Price::MONEY;
    int left = leftOf(entry);
    ui_itemCard->data(goodsOf(entry));
    text_name->text(nameOf(entry));
    text_buyNum->text(fraction(left, entry["buyNum"].whole()));
    mc_discount->visible = text_discount->visible = price.discount < 1;
    text_discount->text(discountText(price.discount));
    mc_money->visible = text_money->visible = gold;
    mc_ke->visible = text_ke->visible = !gold;
    (gold ? text_money : text_ke)->text("×" + std::to_string(price.amount()));
    btn_buy->usable(left > 0 && !tooExpensive(price));
  }

 private:
  // The limit minus the purchases recorded in the history: a buyNum of 5 with 2 bought leaves 3.
  static int leftOf(const Value& entry) {
    return entry["buyNum"].whole() - Master->history->shopNum[entry["id"].text()];
  }
  // A full price of 99 at a share of 0.85 asks for 84.15, so a balance of 84 is too small and 85
  // is enough.
  static bool tooExpensive(const Price& price) {  // compares the exact price, before rounding down
    return (price.currency == Price::MONEY ? Master->money : Master->ke) < price.full * price.discount;
  }
  void buy() {
    auto price = priceOf(data());
    if (!tooExpensive(price)) return sendSelect();
    Alert::showMsg(price.currency == Price::MONEY ? lang("金币不足！") : lang("氪金不足！"));
  }
};
}  // namespace

void ShopShelf::created() {
  Object::created();
  list_->setList<ShopSliderItem>(9, false, 101);
  list_->onSelect(on<&ShopShelf::buyHandler>(this));
  QELEvent::ROLE_NUM_CHANGE.subscribe(on<&ShopShelf::refresh>(this));
}

void ShopShelf::show(const Value::List& entries) {
  list_->setDatas(entries);
  list_->alpha = 0;
  tween(list_, 0.3, {To::alpha(1)});
}

void ShopShelf::refresh() {
  // Redraws the existing cells from their entries. Unlike show(), it neither replaces the data nor
  // restarts the fade.
  for (auto& cell : list_->items) cell->update();
}

void ShopShelf::buyHandler() {
  auto entry = list_->curSelectedItemData();
  // The entry is bound to the callback, so buyItem() orders what the question named without
  // reading the selection again.
  Alert::yesno(lang("购买商品"), lang("确认要消费 {0} 购买 {1} 吗？", priceOf(entry).text(), CP::item(nameOf(entry))),
               on<&ShopShelf::buyItem>(this, entry));
}

void ShopShelf::buyItem(const Value& entry) {
  // Checked after the confirmation, because the question can stay open until midnight.
  if (restocking()) return Alert::showMsg(lang("正在准备新的商品..."));
  int shop = priceOf(entry).currency == Price::MONEY ? ShopCenter::MONEY_SHOP : ShopCenter::KE_SHOP;
  ShopCenter::getIns()->buyShopItem(entry["id"].whole(), shop, 1, on<&ShopShelf::buyItemHandler>(this), onRefused);
}

void ShopShelf::buyItemHandler() {
  refresh();
  onBought();
}
