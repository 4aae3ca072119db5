#pragma once
// A monster's equipment, in five slots. A tap on a slot changes the piece, and a long press shows its description.
#include "screens/shared/next_tap.h"
#include "ui/controls/ui_component.h"

class Clip;
class EquipVo;
class Gesturer;
class ItemVo;
class MonsterVo;
class VuImgContainer;

class EquipInstallUI : public UIComponent {
 public:
  Ref<VuImgContainer> container_bg, container_item;
  Ref<Clip> mc_none;  // shows which kind of equipment belongs into the empty slot
  FIELDS_IN_CPP

  int part = 1;
  Ref<EquipVo> equipVo;  // null if the slot is empty
  void onData(const Ref<MonsterVo>& wearer);
  void update();
  void onSkinComplete() override;

 private:
  void choose();
  void change(const Ref<ItemVo>& piece);
  void showTip();
  Ref<MonsterVo> wearer_;
  Ref<Gesturer> gestrue_;
  Ref<NextTap> nextTap_ = make<NextTap>();
};

class EquipListUI : public UIComponent {
 public:
  void onData(const Ref<MonsterVo>& wearer);
  void onSkinComplete() override;

 private:
  std::vector<Ref<EquipInstallUI>> slots_;
};
