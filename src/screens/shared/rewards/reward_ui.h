#pragma once
// The strip that shows what a mail, a quest or an achievement gives: Ref<RewardUI> ui_reward. Currencies for which its
// art has no text of their own go into the list with all else.
#include "ui/controls/ui_component.h"

class RewardVo;
class TextField;
class VuSliderList;

struct RewardUI : UIComponent {
  Ref<TextField> text_money, text_ke, text_ti, text_exp;
  Ref<VuSliderList> list_reward;
  FIELDS_IN_CPP

  void ondata(RewardVo& reward);  // rolls its pieces, unless that was done
  void onSkinComplete() override;
};
