#pragma once
// The result of a round. The score counts up beside the best score, and then the button to continue appears.
#include "ui/popups/trel_pop_panel.h"

class JumpNumEffect;
struct MinigameOverPanelUI;

class MinigameOverPanel : public TRELPopPanel {
 public:
  Callback<> onComplete;  // called when the player closes the panel

  void show(int score, int gameType = 1);  // call it after popIn()
  void init() override { dim(); }

 protected:
  void created() override;

 private:
  void counted();
  void yesHandler();
  Ref<MinigameOverPanelUI> ui_;
  Ref<JumpNumEffect> count_;
  int score_ = 0, maxScore_ = 0, gameType_ = 1;
};
