/*
 * Fills the tips of tapped cells and places them on the stage. onData() has to come before
 * showOn(): it sets the texts and the buttons' visibility, while showOn() measures the result, and
 * the version in EquipTip overrides the buttons.
 */
#include "screens/shared/things/item_tips.h"

#include "framework/display/stage_locator.h"
#include "game/model/equip_vo.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"

FIELDS_OF(ItemTipBase, UIComponent, container_img, btn_sell, btn_use, text_name, text_des)
FIELDS_OF(EquipTip, ItemTipBase, text_part, text_effect1, text_effect2, text_effect3, text_effect4)

namespace {
constexpr double SCREEN_MARGIN = 20;

// Returns how far to move a span so that it lies between the limits, or 0 if it fits. With limits
// 0 and 1000, the span 900 to 1050 gives min(0, 980 - 1050) = -70. If the span is too long for
// both margins, max() lets the lower limit win.
double shiftInto(double from, double to, double low, double high) {
  return std::max(low + SCREEN_MARGIN - from, std::min(0.0, high - SCREEN_MARGIN - to));
}
}  // namespace

void ItemTipBase::onSkinComplete() { text_name->scaleMode = true; }

void ItemTipBase::fill(const ItemVo& item, const std::string& des) {
  container_img->loadNetBitImg(item.imgsrc());
  btn_sell->visible = item.sellable();
  btn_use->visible = item.useable();
  text_name->text(item.name());
  text_des->htmlText(des);
}

void ItemTipBase::showOn(const Ref<Node>& target, bool clickHide) {
  Rect cell = target->bounds(target.get());
  Point middle = target->toStage({cell.x + cell.width / 2, cell.y + cell.height / 2});
  // The tip's bounds needn't begin at its origin, so they are moved to the cell's middle to find
  // the edges it would have there.
  Rect own = bounds(this);
  own.x += middle.x;
  own.y += middle.y;
  moveToGlobal(middle.x + shiftInto(own.x, own.right(), StageLocator::stageLeft(), StageLocator::stageRight()),
               middle.y + shiftInto(own.y, own.bottom(), StageLocator::stageTop(), StageLocator::stageBottom()));
  // Without clickHide, a wait left from an earlier showing is cancelled, or it would close this
  // one.
  clickHide ? nextTap_->await(on<&ItemTipBase::showOut>(this)) : breakHandler();
}

void ItemTipBase::showOut() {
  breakHandler();
  removeFromStage();
}

void ItemTipBase::reset() { container_img->reset(); }

void ItemTip::onSkinComplete() {
  ItemTipBase::onSkinComplete();
  // The drawn positions are kept because onData() moves the buttons for each item.
  sellX_ = btn_sell->x;
  useX_ = btn_use->x;
}

void ItemTip::onData(const Ref<ItemVo>& item) {
  fill(*item, item->desWithFrom());
  // A single visible button goes halfway between the two places: 40 and 120 give 80. If both or
  // neither are visible, they stay as drawn.
  bool alone = btn_sell->visible != btn_use->visible;
  double middle = (sellX_ + useX_) / 2;
  btn_sell->x = alone ? middle : sellX_;
  btn_use->x = alone ? middle : useX_;
}

void EquipTip::onSkinComplete() {
  ItemTipBase::onSkinComplete();
  btn_use->onClick(on<&EquipTip::use>(this));
}

void EquipTip::onData(const Ref<EquipVo>& equip) {
  fill(*equip, equip->des());
  text_part->text(equip->typeName());
  auto effects = equip->effectDes();
  size_t line = 0;
  for (auto& text : {text_effect1, text_effect2, text_effect3, text_effect4})
    text->htmlText(line < effects.size() ? effects[line++] : "");
}

void EquipTip::showOn(const Ref<Node>& target, bool clickHide, bool showSellBtn, bool showUseBtn) {
  // This can only hide the button, so equipment that can't be sold never offers a sale. The use
  // button is set outright, whatever useable() said.
  if (!showSellBtn) btn_sell->visible = false;
  btn_use->visible = showUseBtn;
  ItemTipBase::showOn(target, clickHide);
}
