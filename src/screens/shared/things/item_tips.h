#pragma once
// The tips that open on a tapped cell: one for items, and one for equipment. Each exists only once and moves from
// screen to screen. The screen that shows a tip listens to its buttons with whileShown().
//   auto tip = ItemTip::getIns();
//   addChild(tip);
//   tip->onData(item);
//   tip->showOn(cell);
#include "screens/shared/next_tap.h"
#include "ui/controls/vu_light_button.h"

class EquipVo;
class ItemVo;
class VuBitTextField;
class VuImgContainer;

class ItemTipBase : public UIComponent {  // the base of ItemTip and EquipTip
 public:
  using UIComponent::UIComponent;
  Ref<VuImgContainer> container_img;
  Ref<VuLightButton> btn_sell, btn_use;
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_des;
  FIELDS_IN_CPP

  void showOn(const Ref<Node>& target, bool clickHide = true);  // clickHide: the next tap closes the tip
  void breakHandler() { nextTap_->cancel(); }                   // the next tap doesn't close the tip any more
  void showOut();
  void onSkinComplete() override;
  void reset() override;

 protected:
  void fill(const ItemVo& item, const std::string& des);

 private:
  Ref<NextTap> nextTap_ = make<NextTap>();
};

class ItemTip : public ItemTipBase {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ItemTip>(); }
  ItemTip() : ItemTipBase("ui.ItemTipUI") {}
  void onData(const Ref<ItemVo>& item);
  void onSkinComplete() override;

 private:
  double sellX_ = 0, useX_ = 0;  // positions in the drawing
};

class EquipTip : public ItemTipBase {
 public:
  static constexpr auto USE = "use";  // sent when the use button is tapped
  static auto getIns() { return Singleton::getInstanceOrCreate<EquipTip>(); }
  EquipTip() : ItemTipBase("ui.EquipTipUI") {}
  Ref<TextField> text_part, text_effect1, text_effect2, text_effect3, text_effect4;
  FIELDS_IN_CPP

  void onData(const Ref<EquipVo>& equip);
  void showOn(const Ref<Node>& target, bool clickHide = true, bool showSellBtn = true, bool showUseBtn = false);
  void onSkinComplete() override;

 private:
  void use() { dispatchEvent(USE); }
};
