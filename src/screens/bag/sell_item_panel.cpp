#include "screens/bag/sell_item_panel.h"

#include "game/centers/goods/bag_center.h"
#include "game/rules/belongings.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_slider_rect.h"

struct SellItemPanelUI : UIComponent {
  SellItemPanelUI() : UIComponent("ui.SellItemPanelUI") {}
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_money, text_num;
  Ref<VuImgContainer> container_img;
  Ref<VuLightButton> btn_close, btn_sell;
  Ref<VuSliderRect> slider_num;
  FIELDS(UIComponent, text_name, text_money, text_num, container_img, btn_close, btn_sell, slider_num)
};

void SellItemPanel::sellItem(const Ref<ItemVo>& item) {
  getIns()->cur_ = item;
  getIns()->popIn();
}

void SellItemPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<SellItemPanelUI>());
  ui_->text_name->scaleMode = true;
  ui_->btn_sell->onClick(on<&SellItemPanel::sell>(this));
  for (auto type : {UIEvent::SLIDE, UIEvent::CHANGE})
    ui_->slider_num->addEventListener(type, on<&SellItemPanel::showCount>(this));
}

void SellItemPanel::init() {
  dim();
  closeOnBack();
  ui_->container_img->loadNetBitImg(cur_->imgsrc());
  ui_->text_name->text(cur_->name());
  ui_->slider_num->setValue(0);
  ui_->slider_num->movable(cur_->num > 1);
  showCount();
}

int SellItemPanel::count() const { return ui_->slider_num->getInt(1, cur_->num); }

void SellItemPanel::showCount() {
  if (!cur_) return;  // the back key closed the panel while the player was dragging the slider
  ui_->text_num->text(std::to_string(count()));
  ui_->text_money->text("×" + std::to_string(SellItem{*cur_, count()}.gain()));
}

void SellItemPanel::sell() {
  BagCenter::getIns()->sell(cur_->id, count(), true);
  showOut();
}
