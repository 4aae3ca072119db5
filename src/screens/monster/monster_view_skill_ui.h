#pragma once
// The icon of a monster's skill, with its level. A touch shows the description. Hidden if there is no skill.
#include "ui/controls/ui_component.h"

class TextField;
class VuImgContainer;

struct MonsterViewSkillUI : UIComponent {
  Ref<TextField> text_level;
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP

  int type = 0, lv = 1;
  void setSkillType(int skillType = 0, int level = 1);
  void updateLevel(int level);  // shows the new level and lets the icon light up
  void onSkinComplete() override;
  void reset() override { setSkillType(); }
};
