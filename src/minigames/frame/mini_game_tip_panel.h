#pragma once
// The rules of a game, in pictures, before it begins.
#include "ui/popups/trel_pop_panel.h"

class MiniGameTipPanel : public TRELPopPanel {
 public:
  explicit MiniGameTipPanel(int type = 1) : type_(type) {}
  Callback<> onComplete;  // the player is ready

  void init() override { dim(0); }

 protected:
  void created() override;

 private:
  void yesHandler();
  int type_;
};
