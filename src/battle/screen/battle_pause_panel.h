#pragma once
// The pause popup of a battle: switches for music, sounds and the short cast show, and buttons to give up or continue.
#include "ui/popups/trel_pop_panel.h"

class BattleGround;
class SettingVo;
struct BattlePausePanelUI;

class BattlePausePanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<BattlePausePanel>(); }

  void open(const Ref<BattleGround>& paused, const Callback<>& resume);
  // Called if the battle ends while the popup is open. Closes the popup and its confirmation dialog.
  void closeAtBattleEnd();

 protected:
  void created() override;
  void init() override;
  void closeHandler() override;

 private:
  void flip(bool SettingVo::*setting);
  void update();
  void askToEscape();
  void escape();
  Ref<BattlePausePanelUI> ui_;
  Weak<BattleGround> ground_;
  Callback<> resume_;
};
