#pragma once
// The button for one skill of the selected unit. It is lit when the skill's cooldown is over, even if action points are
// lacking.
#include "ui/controls/ui_component.h"

class BaseSkill;
class TextField;
class VuBitTextField;
class VuImgContainer;

class BattleSkillUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuImgContainer> mc_container;
  Ref<VuBitTextField> text_level, text_cost;
  Ref<TextField> text_cd;
  FIELDS_IN_CPP

  Ref<BaseSkill> curSkill;
  bool dark = false;

  void onSkill(const Ref<BaseSkill>& skill);  // null hides the button
  void onSkinComplete() override;

 private:
  void autoCheckMode();
};
