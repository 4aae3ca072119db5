/*
 * Exchanges a thing from the bag, plus materials, for the equipment that its rule in dazao_info
 * names. pick() offers the things that have a rule, and choose() turns the choice into rule_,
 * piece_ and the whole display. forge() sends these two to ShopCenter, and forged() shows the
 * reward and empties the selection. Since forge() and forged() read rule_, it must stay set until
 * the reply has been handled.
 */
#include "screens/workshop/equip_exchange_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/session/game.h"
#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/img_center.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/shared/things/equip_sheet_ui.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/shared/things/item_select_panel.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/when_closed.h"
#include "story/story_hooks.h"
#include "story/story_panel.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"

struct EquipSelectCardUI : EquipSheetUI {
  Ref<ItemCardUI> ui_card;
  FIELDS(EquipSheetUI, ui_card)

  void onItem(const Ref<ItemVo>& item) {
    ui_card->onItemVo(item);
    ui_card->modeLib();
    write(item);
  }
};

struct EquipExchangePanelUI : UIComponent {
  EquipExchangePanelUI() : UIComponent("ui.EquipExchangePanelUI") {}
  Ref<EquipSelectCardUI> ui_before, ui_after;
  Ref<VuLightButton> btn_dazao, btn_close;
  Ref<VuDataList> list_need;
  Ref<Container> mc_put;
  FIELDS(UIComponent, ui_before, ui_after, btn_dazao, btn_close, list_need, mc_put)

  void onSkinComplete() override {
    list_need->itemClass<CostShowMiddleItem>();
    // Only ui_before opens the picker. The preview and mc_put just show something.
    ui_after->tappable(false);
    mc_put->tappable(false);
  }
};

namespace {
// The constant exists for its initializer, which registers the panel with the story hook at
// program start. `done` is called when the panel closes, so the story can wait for the player.
const bool storyOpensEquipExchangeHooked = storyOpensEquipExchange.shownBy([](const Callback<>& done) {
  auto exchange = EquipExchangePanel::getIns();
  exchange->popIn();
  whenClosed(*exchange, done);
});

// Null if things of this type can't be exchanged. pick() uses that as its filter.
const DazaoRow* ruleFor(const ItemVo& item) { return Table::dazao_info.find(item.type); }
}  // namespace

void EquipExchangePanel::created() {
  PagePanel::created();
  buffMode = false;
  addFullScreenSkin(ui_ = make<EquipExchangePanelUI>());
  VuLightButton::btnTouchLight().setDisplay(ui_->ui_before);
  ui_->ui_before->addEventListener(MobiEvent::CLICK(), on<&EquipExchangePanel::pick>(this));
  ui_->btn_dazao->onClick(on<&EquipExchangePanel::forge>(this));
}

void EquipExchangePanel::init() {
  PagePanel::init();
  choose(nullptr);
}

void EquipExchangePanel::pick() {
  auto candidates = only(Master->bag->items, [](auto& item) { return ruleFor(*item) != nullptr; });
  ItemSelectPanel::modeArray(candidates, true, on<&EquipExchangePanel::choose>(this));
}

void EquipExchangePanel::choose(const Ref<ItemVo>& chosen) {
  // Everything below works with the piece that pieceFor() returns, not with `chosen` itself.
  // Without a piece, rule_ is null, piece_ is 0, the preview and the costs are empty, and the
  // button is off.
  auto item = ShopCenter::getIns()->pieceFor(chosen);
  rule_ = item ? ruleFor(*item) : nullptr;
  piece_ = item ? item->id : 0;
  Ref<EquipVo> preview;
  if (rule_) {
    // The preview is a new EquipVo made from the reward type alone. The real reward comes with the
    // server's reply.
    preview = make<EquipVo>(rule_->rewardType);
    preview->buildAuto();
  }
  CostVo cost(rule_ ? Table::exchange_info[rule_->exchangeId].need : Value());
  ui_->ui_before->onItem(item);
  ui_->ui_before->alpha = item ? 1 : 0.5;
  ui_->ui_after->onItem(preview);
  ui_->mc_put->visible = !item;
  ui_->list_need->setDatas(listOf(cost.getShowArray(false, false, false, item ? std::to_string(item->type) : "")));
  // `item &&` has to come first: without an item rule_ is null and mustn't be read. With an item,
  // the line relies on pick() having offered only things with a rule.
  ui_->btn_dazao->usable(item && !whyNot(Exchange{rule_->exchangeId, 1, piece_}));
}

void EquipExchangePanel::forge() {
  ShopCenter::getIns()->exchangeItem(rule_->exchangeId, 1, on<&EquipExchangePanel::forged>(this), false, {}, piece_);
}

void EquipExchangePanel::forged(const Ref<RewardResultVo>& reward) {
  // Binds afterStory before choose(nullptr) sets rule_ to null. The story starts from the callback
  // of the reward panel, when rule_ is no longer available.
  RewardShowPanel::showByVo(*reward, on<&EquipExchangePanel::playStory>(this, rule_->afterStory));
  choose(nullptr);
}

void EquipExchangePanel::playStory(const std::string& afterStory) {
  if (!afterStory.empty()) StoryPanel::getIns()->start(afterStory);
}
