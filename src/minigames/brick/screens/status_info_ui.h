#pragma once
// The points of all stages and the brick coins. It follows purchases by itself.
#include "runtime/text/text_field.h"
#include "ui/controls/ui_component.h"

struct StatusInfoUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_point, text_money;
  FIELDS_IN_CPP

  void update();
  void onSkinComplete() override;
};
