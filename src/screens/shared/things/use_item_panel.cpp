/*
 * Lets the player set a number with a slider, then hands it to a callback or uses that many of a
 * bag item. Both entry points store their data in the one shared panel and go through open(). In
 * confirm(), cur_ decides the way: null leads to the callback, an item leads to checkUse(), which
 * chooses between exchanging a costume, asking about excess stamina and using the item at once.
 */
#include "screens/shared/things/use_item_panel.h"

#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/session/game.h"
#include "game/model/cp.h"
#include "game/model/qel_event.h"
#include "game/rules/belongings.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/text/text_field.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_rect.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct UseItemPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_num, text_msg;
  Ref<VuImgContainer> container_img;
  Ref<VuLightButton> btn_close, btn_yes;
  Ref<VuSliderRect> slider_num;
  FIELDS(UIComponent, text_name, text_num, text_msg, container_img, btn_close, btn_yes, slider_num)
};

namespace {
// Zero or less means that the item can be used now. With a delayDay() of 5 and a passDay() of 3,
// two days are left.
int daysToWait(const ItemVo& item) { return item.delayDay() - Master->passDay(); }
}  // namespace

void UseItemPanel::pickNumber(const Thing& thing, NumberChoice choice, const Callback<int>& onModeNumComplete) {
  // Has to be cleared, because the panel is shared and confirm() would otherwise use the item of
  // an earlier useItem() call.
  getIns()->cur_ = nullptr;
  getIns()->onModeNumComplete_ = onModeNumComplete;
  getIns()->open(thing, std::move(choice));
}

void UseItemPanel::useItem(const Ref<ItemVo>& item) {
  getIns()->cur_ = item;
  getIns()->open(describe(item), {.maxNum = item->num});
}

void UseItemPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<UseItemPanelUI>("ui.UseItemPanelUI"));
  ui_->text_name->scaleMode = true;
  ui_->btn_yes->onClick(on<&UseItemPanel::confirm>(this));
  for (auto type : {UIEvent::SLIDE, UIEvent::CHANGE})
    ui_->slider_num->addEventListener(type, on<&UseItemPanel::showCount>(this));
}

void UseItemPanel::open(const Thing& thing, NumberChoice choice) {
  choice_ = std::move(choice);
  // Keeps the range from 1 to maxNum valid for count(), even if the caller passes 0.
  choice_.maxNum = std::max(1, choice_.maxNum);
  int days = 0;
  if (thing.kind == Thing::ITEM) {
    ItemVo item(thing.type);
    // A costume that the keeper doesn't have yet is limited to one, whatever the caller allows.
    if (UseItem use{item}; use.costume() && !use.hasCostume()) choice_.maxNum = 1;
    days = daysToWait(item);
  }
  ui_->container_img->loadNetBitImg(thing.picture);
  ui_->text_name->htmlText(choice_.title.empty() ? thing.name : choice_.title);
  ui_->slider_num->setValue(choice_.startAtMax ? 1 : 0);
  ui_->slider_num->movable(choice_.maxNum > 1);
  ui_->text_msg->text(days > 0 ? lang("{0}天后可使用", days) : "");
  ui_->btn_yes->visible = days <= 0;
  // Otherwise showCount() would replace the text that explains why the button is hidden.
  if (days > 0) choice_.onModeNumChange = nullptr;
  // Runs after the slider and choice_ are set, since it reads both. It also fills the message line
  // at once, before the slider moves.
  showCount();
  if (!showing()) popIn();
}

void UseItemPanel::init() {
  closeOnBack();
  dim();
  Tutorial::guide(*this);
}

int UseItemPanel::count() const { return ui_->slider_num->getInt(1, choice_.maxNum); }

void UseItemPanel::showCount() {
  ui_->text_num->text(std::to_string(count()));
  if (choice_.onModeNumChange) ui_->text_msg->htmlText(choice_.onModeNumChange(count()));
}

void UseItemPanel::confirm() {
  if (cur_) return checkUse();
  // The callback and the number are taken out before the panel closes, so the callback may call
  // pickNumber() again without its new callback being cleared here.
  auto onModeNumComplete = std::exchange(onModeNumComplete_, {});
  int number = count();
  showOut();
  onModeNumComplete(number);
}

void UseItemPanel::checkUse() {
  if (UseItem{*cur_}.hasCostume()) return exchangeSkins();
  // Example: if the maximum were 100, 90 stamina and two items of 20 each would give 90 + 40 - 100
  // = 30 too much. Exactly reaching the maximum gives 0 and needs no question.
  int64_t stamina = cur_->para()["ti"].big(), overflow = Master->ti + stamina * count() - MasterVo::MOST_TI;
  if (stamina <= 0 || overflow <= 0) return use();
  Alert::yesno(lang("提示"),
               lang("体力最高上限为：{0}，使用后将造成体力溢出：{1}，确认要使用吗？",
                    CP::ti(std::to_string(MasterVo::MOST_TI)), CP::ti(std::to_string(overflow))),
               on<&UseItemPanel::use>(this));
}

// Exchanges a costume that the keeper already has for something else.
void UseItemPanel::exchangeSkins() {
  // The exchange rule's key is the item type with 99 in front: type 1234 gives "991234".
  auto id = "99" + std::to_string(cur_->type);
  if (Table::exchange_info.has(id))
    return ShopCenter::getIns()->exchangeItem(id, count(), on<&UseItemPanel::exchanged>(this, cur_), true);
  Alert::showMsg(lang("{0} 缺少溢出皮肤的兑换规则！", cur_->name()));
  showOut();
}

void UseItemPanel::exchanged(const Ref<ItemVo>& item) {
  announce(QELEvent::ITEM_NUM_CHANGE, item);
  showOut();
}

void UseItemPanel::use() {
  // This may run as the answer to the question in checkUse(). If the panel has closed by then,
  // nothing is used.
  if (showing()) BagCenter::getIns()->useItem(cur_->id, count(), on<&UseItemPanel::closeHandler>(this));
}
