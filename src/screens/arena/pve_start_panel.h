#pragma once
// One match in the arena: searches for an opponent, shows the two keepers, and starts the battle. `arena` closes for
// the battle and opens again after it:
//   make<PveStartPanel>()->popInWith(arena);
#include "screens/shared/places/battle_trip.h"
#include "ui/popups/trel_pop_panel.h"

struct PveStartPanelUI;

class PveStartPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void seek();
  void faceOff();
  void fight();
  void startBattle(const BattleTrip::Over& over);
  Ref<PveStartPanelUI> ui_;
};
