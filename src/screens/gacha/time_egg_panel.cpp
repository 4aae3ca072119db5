/*
 * Shows the baskets of eggs that the keeper has drawn, one per page, and lets the keeper draw
 * another or buy the one on display. The baskets stay in Master->history, and the panel holds just
 * the index curPage_, which is -1 when there are none. draw() requests a basket, drawn() presents
 * it in GachaShow, and revealOver() brings the page back. askToBuy() leads to buy() if the keeper
 * has a ticket, and updatePage() brings the controls in line with the current state.
 */
#include "screens/gacha/time_egg_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/time_center.h"
#include "game/model/egg_vo.h"
#include "game/model/history_vo.h"
#include "game/rules/trade.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/text/text_field.h"
#include "screens/gacha/gacha_show.h"
#include "screens/shared/countdown.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/topup/pay_pack_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
// Read anew at each use, so a basket added by a draw appears without a second list to update.
const Value::List& baskets() { return Master->history->timeEggItems; }
Value::List eggTypes(const Value& basket) { return Paster::split(basket["result"].text()); }
int ticket() { return Table::game_setting.timeEggItem; }
}  // namespace

struct TimeEggListItem : VuListItem {
  Ref<ItemCardUI> card_item;
  FIELDS(VuListItem, card_item)
  void onData(const Value& type) override { card_item->onItemByType(type.whole()); }
};

struct TimeEggPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_gacha, btn_buy, btn_prev, btn_next, btn_jump;
  Ref<ItemCardUI> card_item;
  Ref<VuDataList> list_eggs;
  Ref<TextField> text_round, text_leftNum, text_lefttime;
  Ref<Node> mc_round, mc_empty, mc_left;  // mc_left: the words around text_leftNum
  // rare() marks mc_left as a part that the skin may lack, so updatePage() tests it before use.
  FIELDS(UIComponent, btn_close, btn_gacha, btn_buy, btn_prev, btn_next, btn_jump, card_item, list_eggs, text_round,
         text_leftNum, text_lefttime, mc_round, mc_empty, rare(mc_left))
};

void TimeEggPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  ui_ = make<TimeEggPanelUI>("ui.TimeEggPanelUI");
  // Moves the skip button out of the skin, because the button is also needed while the skin is hidden.
  addChild(ui_->btn_jump)->visible = false;
  StageLocator::setSide(ui_->btn_jump, StageLocator::RIGHT, StageLocator::TOP, 12, 12);
  addSkin(ui_);
  ui_->list_eggs->itemClass<TimeEggListItem>();
  ui_->card_item->onItemByType(ticket());
  ui_->card_item->tappable(false);
  ui_->btn_gacha->onClick(on<&TimeEggPanel::draw>(this));
  ui_->btn_buy->onClick(on<&TimeEggPanel::askToBuy>(this));
  ui_->btn_prev->onClick(on<&TimeEggPanel::turn>(this, -1));
  ui_->btn_next->onClick(on<&TimeEggPanel::turn>(this, 1));
}

void TimeEggPanel::init() {
  dim();
  closeOnBack();
  showNewest();
  // Fills in the text at once instead of waiting for the first tick.
  countDown();
  scope().eachSecond(on<&TimeEggPanel::countDown>(this));
}

void TimeEggPanel::closeHandler() {
  // Ignores the back key while GachaShow is playing. revealOver() clears showpanel_, and then
  // closing works again.
  if (!showpanel_) showOut();
}

void TimeEggPanel::countDown() {
  constexpr int DAY = 86400;
  int64_t end = Table::activity_info.timeeggEndTime, left = end - TimeCenter::timestamp();
  // With 200000 seconds left, this shows 200000 / 86400 = 2 days. At exactly 86400 seconds it
  // already shows the countdown.
  ui_->text_lefttime->text(left > DAY ? std::to_string(left / DAY) + lang("天") : countdownTo(end));
}

void TimeEggPanel::updatePage() {
  auto center = GachaCenter::getIns();
  // Once a basket has been bought, the controls for drawing and buying disappear, but the keeper
  // can still turn the pages.
  bool bought = !center->getSelectedTimeEggItem().none();
  bool any = curPage_ >= 0;
  ui_->mc_empty->visible = !any;
  ui_->list_eggs->visible = ui_->text_round->visible = ui_->mc_round->visible = any;
  ui_->btn_prev->visible = curPage_ > 0;
  // With three baskets, page 0 shows just the next button and page 2 just the previous one. With
  // none, curPage_ is -1 and both are hidden.
  ui_->btn_next->visible = curPage_ + 1 < int(baskets().size());
  ui_->card_item->visible = ui_->btn_buy->visible = any && !bought;
  ui_->btn_gacha->visible = ui_->text_leftNum->visible = !bought;
  if (ui_->mc_left) ui_->mc_left->visible = !bought;
  ui_->text_leftNum->text(std::to_string(center->getTimeEggLeftGacha()));
  ui_->text_round->text(std::to_string(curPage_ + 1));
  // Without a basket, curPage_ would be an index outside the list.
  if (any) ui_->list_eggs->setDatas(eggTypes(baskets()[curPage_]));
}

void TimeEggPanel::showNewest() {
  // The size is converted before the subtraction, so that an empty list gives -1 and not a huge
  // unsigned number.
  curPage_ = int(baskets().size()) - 1;
  updatePage();
}

void TimeEggPanel::turn(int by) {
  // Needs no check of the range, because updatePage() hides the button that would lead past either
  // end.
  curPage_ += by;
  updatePage();
}

void TimeEggPanel::draw() {
  if (GachaCenter::getIns()->getTimeEggLeftGacha() <= 0) return Alert::showMsg(lang("无剩余次数"));
  GachaCenter::getIns()->timeEggGacha(on<&TimeEggPanel::drawn>(this));
}

void TimeEggPanel::drawn(const Value& basket) {
  // Relies on the new basket being in the history when this callback runs. The page is then ready
  // when the skin becomes visible again.
  showNewest();
  std::vector<Ref<EggVo>> eggs;
  // The cast gives null for an item that isn't an egg, and such items are left out of the show.
  for (auto& type : eggTypes(basket))
    if (auto egg = std::dynamic_pointer_cast<EggVo>(itemOfType(type.whole()))) eggs.push_back(egg);
  ui_->visible = false;
  addChild(showpanel_ = make<GachaShow>());
  showpanel_->addEventListener(UIEvent::SHOW_OVER, on<&TimeEggPanel::revealOver>(this));
  showpanel_->skipTitle = lang("先瞧瞧这一篮");
  showpanel_->buildView(eggs, ui_->btn_jump);
  addChild(ui_->btn_jump);
}

void TimeEggPanel::revealOver() {
  // Clears the field before disposing the show, so showpanel_ doesn't keep pointing to a finished
  // one.
  std::exchange(showpanel_, nullptr)->dispose();
  ui_->visible = true;
  ui_->btn_jump->visible = false;
  make<FlashEffect>()->startEffect(ui_->list_eggs);
}

void TimeEggPanel::askToBuy() {
  if (GachaCenter::getIns()->getTimeEggItemNum() > 0)
    Alert::yesno(lang("提示"), lang("确认要购买当前显示结果的魔物蛋吗？"), on<&TimeEggPanel::buy>(this));
  else if (!eggSetsOpen())
    Alert::showMsg(lang("活动已经结束了。"));  // doesn't offer to buy a ticket that couldn't be used any more
  else
    Alert::yes(lang("提示"), lang("缺少必要道具【{0}】，快来购买吧！", Table::item_info[ticket()].name),
               on<&TimeEggPanel::offerTicket>(this));
}

void TimeEggPanel::buy() {
  // btn_buy is hidden when there is no basket, so curPage_ is a valid index here.
  GachaCenter::getIns()->timeEggBuy(baskets()[curPage_]["id"].big(), on<&TimeEggPanel::updatePage>(this));
}

void TimeEggPanel::offerTicket() {
  // This buys the ticket, not the eggs. Afterwards the page is just refreshed, and the keeper has
  // to tap btn_buy again.
  PayPackPanel::getIns()->view(Table::pay_info[Table::game_setting.timeEggPayId], on<&TimeEggPanel::updatePage>(this));
}
