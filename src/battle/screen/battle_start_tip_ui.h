#pragma once
// The board before a fight: how to win, how to lose, and the seconds until the fight starts automatically.
#include "ui/controls/ui_component.h"

class BattleVo;
class TextField;
class VuBitTextField;

struct BattleStartTipUI : UIComponent {
  BattleStartTipUI() : UIComponent("ui.BattleTipPanelUI") {}
  Ref<TextField> text_winType, text_loseType;
  Ref<VuBitTextField> text_countDown;
  Ref<Node> mc_longMap;
  FIELDS_IN_CPP

  void showType(const BattleVo& vo);
};
