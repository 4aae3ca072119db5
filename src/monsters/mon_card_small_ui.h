#pragma once
// A monster's face in the frame of its quality, with its level, as a child of any skin.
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
