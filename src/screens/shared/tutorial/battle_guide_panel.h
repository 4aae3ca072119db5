#pragma once
// The illustrated pages that explain battles. They open during the keeper's first battle, and during the first battle
// on a long field. The battle is paused meanwhile.
#include "ui/popups/trel_pop_panel.h"

class Clip;

class BattleGuidePanel : public TRELPopPanel {
 public:
  // Step: "" for the first battle, "2" for the first long field.
  BattleGuidePanel(std::string step, Callback<> onComplete);

 private:
  void created() override;
  void init() override;
  void turnPage();
  void finish();
  std::string step_;
  Callback<> onComplete_;
  Ref<Clip> mc_mov_;  // one frame per page
};
