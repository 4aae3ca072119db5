#pragma once
// The plate over a fighter: name, level and life. It shows for a moment when the life changes; always for a unit that
// decides the battle, and while the unit is selected.
#include "ui/controls/ui_component.h"

class BattleMonVo;
class Clip;
class VuBar;
class VuBitTextField;

class BattleMonInfoUI : public UIComponent {
 public:
  explicit BattleMonInfoUI(int team = 1);
  Ref<VuBar> bar_hp;
  Ref<VuBitTextField> text_level, text_name;
  Ref<Clip> mc_shooter;
  FIELDS_IN_CPP

  void describe(const BattleMonVo& unit);
  void showName(const std::string& unitName);
  void showLife(const BattleMonVo& unit);
  void showHpSomeTime();
  void keepShow(bool keep);

 private:
  void hideHp();
  bool importantTarget_ = false, kept_ = false;
};
