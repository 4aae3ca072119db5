#pragma once
// The plate above a unit, with its name, level and hit points. It appears briefly when the hit points change. It stays
// visible for units that decide the battle, and for the selected unit.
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
