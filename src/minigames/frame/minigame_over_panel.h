#pragma once
// What a round brought: the score counts up beside the best one, and only then the button to go on appears.
#include "ui/popups/trel_pop_panel.h"

class JumpNumEffect;
struct MinigameOverPanelUI;

class MinigameOverPanel : public TRELPopPanel {
 public:
  Callback<> onComplete;  // the player has seen it, and it closes

  void show(int score, int gameType = 1);  // after popIn()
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
