/*
 * Lists the exchange rows of one team and lets the player trade one of them a chosen number of
 * times. popInExchange() stores the team, init() fills the list with row ids, and each cell looks
 * its row up in Table::exchange_info. A cell's button goes through the list's selection to a
 * number picker, and from there to ShopCenter. When the exchange calls back, the cells are redrawn
 * with the new counts.
 */
#include "screens/shop/exchange_panel.h"

#include "game/centers/goods/shop_center.h"
#include "game/model/cost_vo.h"
#include "game/model/item_vo.h"
#include "game/model/qel_event.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/things/use_item_panel.h"
#include "screens/shared/when_closed.h"
#include "story/story_hooks.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/texts/lang.h"

struct ExchangePanelUI : UIComponent {
  ExchangePanelUI() : UIComponent("ui.ExchangePanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<VuSliderList> list_list;
  FIELDS(UIComponent, btn_close, list_list)
};

namespace {
// The constant exists for its initializer, which registers the opener during static
// initialization. The story's done goes to whenClosed(), so it waits for the panel to close,
// whether or not anything was exchanged.
const bool storyOpensExchangeHooked = storyOpensExchange.shownBy([](const std::string& team, const Callback<>& done) {
  auto panel = ExchangePanel::getIns();
  panel->popInExchange(team);
  whenClosed(*panel, done);
});

struct ExchangeSliderListItem : VuSliderListItem {
  ExchangeSliderListItem() : VuSliderListItem("ui.ExchangeSliderListItemUI") {}
  Ref<ItemCardUI> ui_getItemCard;
  Ref<VuDataList> list_need;
  Ref<TextField> text_numTitle, text_num;
  Ref<VuLightButton> btn_exchange;
  FIELDS(VuSliderListItem, ui_getItemCard, list_need, text_numTitle, text_num, btn_exchange)

  void onSkinComplete() override {
    ui_getItemCard->showMode = 1;
    list_need->itemClass<CostShowMiddleItem>();
    btn_exchange->onClick(on<&ExchangeSliderListItem::sendSelect>(this));
  }

  void onData(const Value& offer) override {
    auto shop = ShopCenter::getIns();
    auto id = offer.text();
    auto& row = Table::exchange_info[id];
    auto gains = make<RewardVo>(row.reward)->getRewardShowArray();
    ui_getItemCard->onAutoData(gains.empty() ? Value() : Value(gains.front()));
    list_need->setDatas(listOf(CostVo(row.need).getShowArray()));

    auto& limit = row.exchangeCondition;
    // A row without exchangeCondition has no count to show, so both texts are hidden. Otherwise
    // they read like 2/5: the exchanges left, then exchangeNum from the row.
    text_numTitle->visible = text_num->visible = !limit.none();
    text_numTitle->text(limit["exchangeType"].text() == "EVERYDAY" ? lang("每日兑换次数：") : lang("可兑换次数："));
    text_num->text(std::to_string(shop->getExchangeLeftNum(id)) + "/" + limit["exchangeNum"].text());
    btn_exchange->usable(shop->getExchangeMaxNum(id) > 0);
  }
};
}  // namespace

void ExchangePanel::popInExchange(const std::string& team) {
  // Must be set before popIn(), because init() chooses the rows by it. The panel is a singleton
  // and would otherwise offer the previous team again.
  mode_ = team;
  popIn();
}

void ExchangePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<ExchangePanelUI>());
  ui_->list_list->setList<ExchangeSliderListItem>(5, false, 128);
  ui_->list_list->onSelect(on<&ExchangePanel::selectHandler>(this));
}

void ExchangePanel::init() {
  dim();
  closeOnBack();
  // An EVERYDAY limit counts per day, so an open panel is redrawn when the day changes.
  whileShown(QELEvent::DAY_CHANGE, on<&ExchangePanel::exchangeHandler>(this));
  ui_->list_list->setDatas(listOf(ShopCenter::getIns()->getExchangeDatas(mode_)));
}

void ExchangePanel::selectHandler() {
  auto id = ui_->list_list->curSelectedItemData().text();
  auto reward = make<RewardVo>(Table::exchange_info[id].reward);
  auto gains = reward->buildRewards();
  if (gains.empty()) gains = reward->getRewardShowArray();  // the reward consists only of currency
  if (gains.empty()) return;
  Thing gain = describe(gains.front());
  // The number picked counts exchanges, not pieces. The title therefore names the amount if one
  // exchange yields several: with name×5, picking 3 yields 15 pieces.
  UseItemPanel::pickNumber(gain,
                           {.maxNum = ShopCenter::getIns()->getExchangeMaxNum(id),
                            .title = gain.count > 1 ? gain.name + "×" + std::to_string(gain.count) : "",
                            .onModeNumChange = [](int) { return lang("选择兑换次数"); }},
                           on<&ExchangePanel::onNumComplete>(this, id));
}

void ExchangePanel::onNumComplete(const std::string& id, int times) {
  ShopCenter::getIns()->exchangeItem(id, times, on<&ExchangePanel::exchangeHandler>(this), true);
}

void ExchangePanel::exchangeHandler() { ui_->list_list->refresh(); }
