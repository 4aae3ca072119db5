#pragma once
// One match in the arena: searches for an opponent, shows the two keepers, and starts the battle. `arena` closes for
// the battle and opens again after it:
//   make<PveStartPanel>()->popInWith(arena);
#include "screens/shared/places/battle_flow.h"
#include "ui/popups/trel_pop_panel.h"

struct PveStartPanelUI;

class PveStartPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void findOpponent();
  void faceOff();
  void fight();
  void startBattle(const BattleFlow::Over& over);
  Ref<PveStartPanelUI> ui_;
};
