#pragma once
// Shows the points of all stages and the brick coins, and updates itself after purchases.
#include "ui/controls/ui_component.h"
#include "ui/controls/vu_bit_text_field.h"

struct StatusInfoUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_point, text_money;
  FIELDS_IN_CPP

  void update();
  void onSkinComplete() override;
};
