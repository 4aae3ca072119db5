#pragma once
// Shows the rules of a mini-game in pictures before it begins.
#include "ui/popups/trel_pop_panel.h"

class MiniGameTipPanel : public TRELPopPanel {
 public:
  explicit MiniGameTipPanel(int type = 1) : type_(type) {}
  Callback<> onComplete;  // called when the player wants to start

  void init() override { dim(0); }

 protected:
  void created() override;

 private:
  void yesHandler();
  int type_;
};
