#pragma once
// The part of a skin that describes a piece of equipment: its name, its first four effects and, if the art has a text
// field for it, its description.
#include "ui/controls/ui_component.h"

class ItemVo;
class TextField;
class VuBitTextField;

struct EquipSheetUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_name, text_para1, text_para2, text_para3, text_para4;
  Ref<TextField> text_des;
  FIELDS_IN_CPP

  void write(const Ref<ItemVo>& item);  // items without effects leave those fields empty; null clears all fields
  void onSkinComplete() override;
};
