#pragma once
// The picture book that teaches fighting, while the first battle, and the first on a scrolling field, stands still.
#include "ui/popups/trel_pop_panel.h"

class Clip;

class BattleGuidePanel : public TRELPopPanel {
 public:
  BattleGuidePanel(std::string step, Callback<> onComplete);  // step "" or "2"

 private:
  void created() override;
  void init() override;
  void turnPage();
  void finish();
  std::string step_;
  Callback<> onComplete_;
  Ref<Clip> mc_mov_;  // a frame a page
};
