#pragma once
// The strip that shows the rewards of a mail, a quest or an achievement: Ref<RewardUI> ui_reward. A currency for which
// the art has no text field is shown in the list, with all other rewards.
#include "ui/controls/ui_component.h"

class RewardVo;
class TextField;
class VuSliderList;

struct RewardUI : UIComponent {
  Ref<TextField> text_money, text_ke, text_ti, text_exp;
  Ref<VuSliderList> list_reward;
  FIELDS_IN_CPP

  void ondata(RewardVo& reward);  // if the random rewards haven't been chosen yet, chooses them first
  void onSkinComplete() override;
};
