/*
 * Lists the orders that were paid but not delivered, and lets the player claim them one at a time.
 * checkPayReward() asks the server and opens the panel only if the reply holds orders. A tap on a
 * cell's button passes its order to PayCenter, which answers through delivered() or failed(). From
 * that tap until updateHandler() or unlock() runs, the list takes no taps, so two claims can't
 * overlap.
 */
#include "screens/topup/pay_reward_list_panel.h"

#include "game/centers/goods/pay_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/net/net_pay.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"
#include "screens/topup/goods.h"
#include "screens/topup/pay_panel.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct PayRewardListPanelUI : UIComponent {
  PayRewardListPanelUI() : UIComponent("ui.PayRewardListPanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<VuDataList> list_list;
  FIELDS(UIComponent, btn_close, list_list)
};

namespace {
struct PayRewardListItem : VuListItem {
  Ref<VuImgContainer> container_img;
  Ref<TextField> text_name;
  Ref<VuLightButton> btn_getReward;
  FIELDS(VuListItem, container_img, text_name, btn_getReward)

  void onSkinComplete() override { btn_getReward->onClick(on<&PayRewardListItem::sendSelect>(this)); }
  void onData(const Value& order) override {
    auto& good = Table::pay_info[order["rewardTypeId"]];
    container_img->loadNetBitImg(payPicture(good.img));
    text_name->text(good.name);
  }
};
}  // namespace

void PayRewardListPanel::checkPayReward() {
  auto center = PayCenter::getIns().get();
  // The order of the tests matters: while OpenPay is off, the flag stays untouched and a later
  // call can still ask. std::exchange sets the flag before the request goes out, so a second call
  // during the wait returns here.
  if (!GameMath::OpenPay || std::exchange(center->firstPayRewardCheck, true)) return;
  // A failed request clears the flag again. Otherwise one network error would suppress the check
  // for the rest of the login.
  NetPay::getIns()->getPayRewardList(std::to_string(Master->id), on<&PayRewardListPanel::checkPayRewardHandler>(), true,
                                     on(center, [center] { center->firstPayRewardCheck = false; }));
}

void PayRewardListPanel::checkPayRewardHandler(const Value& orders) {
  // Returns before getIns(), which would create the panel just to show nothing.
  if (orders.list().empty()) return;
  auto panel = getIns();
  if (!panel->showing()) panel->popIn();
  panel->updateHandler(orders);
}

void PayRewardListPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<PayRewardListPanelUI>());
  ui_->list_list->itemClass<PayRewardListItem>();
  ui_->list_list->onSelect(on<&PayRewardListPanel::selectHandler>(this));
}

void PayRewardListPanel::init() {
  dim();
  update();
}

void PayRewardListPanel::update() {
  NetPay::getIns()->getPayRewardList(std::to_string(Master->id), on<&PayRewardListPanel::updateHandler>(this), true,
                                     on<&PayRewardListPanel::unlock>(this));
}

void PayRewardListPanel::updateHandler(const Value& orders) {
  // The player can't close the panel while orders remain, unless unlock() shows the button after a
  // failure.
  ui_->btn_close->visible = orders.list().empty();
  ui_->list_list->setDatas(orders);
  ui_->list_list->childrenTakeTaps = true;
}

void PayRewardListPanel::selectHandler() {
  auto order = ui_->list_list->curSelectedItemData();
  // Blocks the list during the claim. A claim may need several requests, and between them the screen takes taps.
  ui_->list_list->childrenTakeTaps = false;
  // The trade number is bound to the callback, so delivered() knows its order whatever the list
  // has selected by then.
  PayCenter::getIns()->claimOrder(order["rewardTypeId"].whole(), order["tradeNo"].text(),
                                  on<&PayRewardListPanel::delivered>(this, order["tradeNo"].text()),
                                  on<&PayRewardListPanel::failed>(this));
}

void PayRewardListPanel::delivered(const std::string& tradeNo) {
  auto& list = *ui_->list_list;
  // Removes the delivered order at once, without waiting for the reply to update(). Compares trade
  // numbers because two orders can have the same rewardTypeId: after buying one good twice, only
  // the claimed order disappears.
  list.setDatas(only(list.itemDataArray().list(), [&](auto& order) { return order["tradeNo"].text() != tradeNo; }));
  update();
}

void PayRewardListPanel::failed(const std::string& why) {
  unlock();
  auto& list = *ui_->list_list;
  // Turns the page, so that an order that is always refused doesn't hide the others.
  list.page() < list.totalPages() ? list.nextPage() : list.page(1);
  Alert::yes(lang("领取出错"), why);
}

// Called when a request has failed. Lets the player close the panel. Otherwise an order that the server always refuses
// would trap the player here.
void PayRewardListPanel::unlock() { ui_->list_list->childrenTakeTaps = ui_->btn_close->visible = true; }

void PayRewardListPanel::closeHandler() {
  // Orders are left, so the next checkPayReward() has to ask the server again.
  if (ui_->list_list->totalItems() > 0) PayCenter::getIns()->firstPayRewardCheck = false;
  // hasIns() keeps getIns() from creating a top-up screen that isn't there.
  if (Singleton::hasIns<PayPanel>()) PayPanel::getIns()->setMode(PayPanel::GEMS);
  showOut();
}
