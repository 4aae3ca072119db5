#pragma once
// Shows a monster's face and level. The colour of the frame depends on the monster's quality. Any screen's skin can
// contain this component.
#include "ui/controls/ui_component.h"

class MonsterVo;
class VuBitTextField;
class VuImgContainer;

std::string levelLabel(int level);  // returns the text for a level, with markup

struct MonCardSmallUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuImgContainer> container_back, container_front, container_mon;
  Ref<VuBitTextField> text_level;
  FIELDS_IN_CPP

  Ref<MonsterVo> mon;
  void onData(const Ref<MonsterVo>& shown, bool doseShowLevel = true);
  void showLevel(int level);
};
