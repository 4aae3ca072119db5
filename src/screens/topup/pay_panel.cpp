/*
 * Lists the goods on sale under three tabs and passes a tap on to a purchase or to the details of
 * a pack. goodsOf() filters and sorts the pay table into ids, the list's cells look up their rows
 * by these ids, and selectHandler() acts on the selected one. curMode_ links the steps: setMode()
 * stores it, and both the change of day and a tap read it.
 */
#include "screens/topup/pay_panel.h"

#include <algorithm>

#include "framework/drivers/scope.h"
#include "game/centers/goods/pay_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/model/game_math.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "screens/shared/places/qel_event_button.h"
#include "screens/topup/goods.h"
#include "screens/topup/pay_mycard.h"
#include "screens/topup/pay_pack_panel.h"
#include "screens/topup/pay_point_panel.h"
#include "screens/topup/pay_reward_list_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/controls/vu_switch.h"

struct PayPanelUI : UIComponent {
  PayPanelUI() : UIComponent("ui.PayPanelUI") {}
  Ref<VuSliderList> list_item;
  Ref<VuLightSwitch> switch_mode;
  Ref<VuLightButton> btn_payPoint, btn_close;
  Ref<QELEventButton> btn_event;
  FIELDS(UIComponent, list_item, switch_mode, btn_payPoint, btn_close, btn_event)
};

namespace {
const bool showTopUpHooked = showTopUp.shownBy([](const Callback<>&) { PayPanel::open(); });

bool buyable(const PayRow& good) { return PayCenter::getIns()->checkBuyAble(good.id); }
bool isPack(const PayRow& good) { return good.payType == "pack"; }

// An empty platform means that the good is sold on all of them. On iOS a good also needs an iid.
// Trace mode skips the checks for hidden goods and sale times, but not those for the platform.
bool soldHere(const PayRow& good) {
  if (!good.platform.empty() && good.platform != QelCenter::platform) return false;
  if (QelCenter::platform == QelCenter::PLATFORM_IOS && good.iid.empty()) return false;
  return GameMath::ModeTrace || (!good.hide && PayCenter::getIns()->checkItemTime(good.id));
}

// Returns the better offer that replaces this good for a limited time, or the good itself.
const PayRow& soldAs(const PayRow& good) {
  // The lookup uses find(), because the result may be null and is tested before use.
  auto better = Table::pay_info.find(good.replace);
  return better && buyable(*better) ? *better : good;
}

void openPayPoints() { make<PayPointPanel>()->popIn(); }

struct PaySliderListItem : VuSliderListItem {
  PaySliderListItem() : VuSliderListItem("ui.PaySliderListItemUI") {}
  Ref<VuImgContainer> container_img, container_tagimg;
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_rmb;
  Ref<Clip> mc_type;
  Ref<VuLightButton> btn_buy, btn_info;
  FIELDS(VuSliderListItem, container_img, container_tagimg, text_name, text_rmb, mc_type, btn_buy, btn_info)

  void onSkinComplete() override {
    text_name->scaleMode = true;
    // Both buttons only report the selection. Whether it buys or opens the details is decided in
    // PayPanel::selectHandler().
    for (auto& button : {btn_buy, btn_info}) button->onClick(on<&PaySliderListItem::sendSelect>(this));
  }

  void onData(const Value& id) override {
    auto& row = Table::pay_info[id];
    bool pack = isPack(row);
    auto& good = pack || GameMath::ModeTrace ? row : soldAs(row);
    // A pack that is sold out is dimmed but keeps its info button, so its contents can still be
    // viewed.
    alpha = pack && !buyable(good) ? 0.5 : 1;
    mc_type->gotoAndStop(pack ? 2 : 1);
    btn_buy->visible = !pack;
    btn_info->visible = pack;
    text_name->text(good.name);
    text_rmb->text(priceText(good));
    container_img->loadNetBitImg(payPicture(good.img));
    // A cell can be given another row later, so a good without a tag must remove the picture left
    // by the previous one.
    if (good.tagimg.empty())
      container_tagimg->reset();
    else
      container_tagimg->loadNetBitImg(payPicture(good.tagimg));
  }
};
}  // namespace

void PayPanel::open() {
  if (!QelCenter::payOpen) return;
  // The cast gives both branches a common base type; the two panels are otherwise unrelated.
  auto panel = PayCenter::byCard() ? Ref<TRELPopPanel>(PayMycard::getIns()) : getIns();
  if (!panel->showing()) panel->popIn();  // another event may already have opened the panel
}

Value::List PayPanel::goodsOf(Mode mode) {
  // Gems are the rows with the pay type "ke". Packs and costumes are both of the type "pack" and
  // are told apart by the row's skin flag.
  auto goods = only(Table::pay_infoArr, [&](auto good) {
    return soldHere(*good) && (mode == GEMS ? good->payType == "ke" : isPack(*good) && good->skin == (mode == SKINS));
  });
  // False sorts before true, so packs that can be bought come first, and each group follows its
  // sort number. Packs with the numbers 1, 2 and 3, of which 1 is sold out, appear as 2, 3, 1.
  // Gems follow the sort number alone. Equal numbers keep the table's order.
  std::ranges::stable_sort(goods, {},
                           [&](auto good) { return std::pair(mode != GEMS && !buyable(*good), good->sort); });
  return each(goods, [](auto good) { return Value(good->id); });
}

void PayPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<PayPanelUI>());
  ui_->btn_payPoint->visible = Table::setting.isOpen418;
  ui_->btn_payPoint->onClick(on<&openPayPoints>());
  // Modes count from 1 and buttons from 0, so SKINS, which is 3, has the button at index 2.
  ui_->switch_mode->buttons[SKINS - 1]->visible = Table::setting.isOpenSkin;
  ui_->switch_mode->onSelect(on<&PayPanel::switchHandler>(this));
  ui_->list_item->setList<PaySliderListItem>(8, false, 163, 2, 302);
  ui_->list_item->onSelect(on<&PayPanel::selectHandler>(this));
}

void PayPanel::init() {
  asPopup();
  ui_->btn_event->loadByBtnData(Table::activity_info.specialBtn["payBtn"]);
  // Keeps the open tab. If the list changed to gems at midnight, a tap meant for a pack would buy gems.
  whileShown(QELEvent::DAY_CHANGE, on<&PayPanel::dayChanged>(this));
  // The panel instance is reused and may still hold the tab of its last use. The list and the
  // switch are reset separately, because setMode() doesn't move the switch.
  setMode(GEMS);
  ui_->switch_mode->selectFlag(GEMS);
  scope().after(PayRewardListPanel::CHECK_DELAY, on<&PayRewardListPanel::checkPayReward>());
}

void PayPanel::setMode(Mode mode) {
  // Stored along with the new list, because a later tap is interpreted by this mode and not by the
  // type of the good.
  curMode_ = mode;
  ui_->list_item->setDatas(goodsOf(mode));
}

// The ids are computed anew, since sale times and limits can add, remove or reorder goods
// overnight.
void PayPanel::dayChanged() { ui_->list_item->refresh(goodsOf(curMode_)); }
// The flags of the switch must equal the values of Mode, as the cast doesn't check them.
void PayPanel::switchHandler() { setMode(Mode(ui_->switch_mode->flag())); }

void PayPanel::buySuccessHandler() {
  // The purchase may finish after the panel has closed. Nothing needs a refresh then, because
  // init() builds the list again at the next opening.
  if (showing()) ui_->list_item->refresh();
}

void PayPanel::selectHandler() {
  auto& good = soldAs(Table::pay_info[ui_->list_item->curSelectedItemData()]);
  // Gems are bought at once. For packs and costumes the details panel does the buying, and the
  // list is refreshed when that panel closes, whether or not something was bought.
  if (curMode_ == GEMS)
    PayCenter::getIns()->buyGood(Value(good.id).whole(), on<&PayPanel::buySuccessHandler>(this), on<&buyFailHandler>());
  else
    PayPackPanel::getIns()->view(good, on<&PayPanel::buySuccessHandler>(this));
}
