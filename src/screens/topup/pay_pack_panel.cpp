/*
 * Shows one good of the pay table and lets the player buy it. view() stores the row and opens the
 * panel, and update() fills every control from that row. It runs again after a purchase and at a
 * change of day, so the price, the button and the remaining count stay in step.
 */
#include "screens/topup/pay_pack_panel.h"

#include "game/centers/goods/pay_center.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "monsters/farm/farm_hooks.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/when_closed.h"
#include "screens/topup/goods.h"
#include "screens/topup/pay_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

struct PayPackPanelUI : UIComponent {
  PayPackPanelUI() : UIComponent("ui.PayPackPanelUI") {}
  Ref<VuImgContainer> container_img;
  Ref<TextField> text_name, text_price;
  Ref<VuBitTextField> text_goodNum;
  Ref<VuDataList> list_reward;
  Ref<VuLightButton> btn_buy, btn_close;
  FIELDS(UIComponent, container_img, text_name, text_price, text_goodNum, list_reward, btn_buy, btn_close)
};

namespace {
// The constant exists for its initialiser, which registers this panel as the one that shows VIP
// packs. The callback passed by the caller is ignored.
const bool showVipPackHooked =
    showVipPack.shownBy([](const std::string& id, const Callback<>&) { PayPackPanel::getIns()->popByPayId(id); });

// A limit of -1 means that there is none. The total limit takes precedence over the daily one, and
// a good with neither gets an empty text. With num 5 and 2 bought, the fraction is made from 3 and
// 5.
std::string leftText(const PayRow& good) {
  auto pay = PayCenter::getIns();
  if (good.num != -1) return lang("剩余:") + fraction(good.num - pay->getGoodBuyNum(good.id), good.num);
  if (good.dayNum != -1) return lang("每日:") + fraction(good.dayNum - pay->getGoodDayBuyNum(good.id), good.dayNum);
  return {};
}
}  // namespace

void PayPackPanel::popByPayId(const std::string& id) {
  PayCenter::byCard() ? PayPanel::open() : view(Table::pay_info[id]);
}

// Keeps the address of the row, not a copy, so the row must outlive its use by the panel. If
// payments are closed, the method returns before `closed` is registered, so it isn't called.
void PayPackPanel::view(const PayRow& good, const Callback<>& closed) {
  if (!QelCenter::payOpen) return;
  // Must be set before the panel opens, because init() calls update(), which dereferences it.
  good_ = &good;
  popIn();
  whenClosed(*this, closed);
}

void PayPackPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<PayPackPanelUI>());
  ui_->list_reward->itemClass<RewardShowListSmallItem>();
  ui_->btn_buy->onClick(on<&PayPackPanel::buyHandler>(this));
}

void PayPackPanel::init() {
  dim();
  closeOnBack();
  // A daily limit starts afresh with the new day, so the count and the button may change while the
  // panel is open.
  whileShown(QELEvent::DAY_CHANGE, on<&PayPackPanel::update>(this));
  update();
}

void PayPackPanel::update() {
  // Asked once, so that the sold-out text and the disabled button can't disagree.
  bool buyable = PayCenter::getIns()->checkBuyAble(good_->id);
  ui_->container_img->loadNetBitImg(payPicture(good_->bgimg));
  ui_->text_name->text(good_->name);
  ui_->text_price->text(buyable ? priceText(*good_) : lang("售罄"));
  ui_->btn_buy->usable(buyable);
  ui_->list_reward->setDatas(listOf(make<RewardVo>(good_->reward)->getRewardShowArray()));
  ui_->text_goodNum->text(leftText(*good_));
}

void PayPackPanel::buyHandler() {
  // A successful purchase runs update() again, which lowers the remaining count and may turn the
  // price into the sold-out text.
  PayCenter::getIns()->buyGood(Value(good_->id).whole(), on<&PayPackPanel::update>(this), on<&buyFailHandler>());
}
