#pragma once
// The screen of a match, with the chosen stage and hero (BrickGroundCenter). The match is paused while another panel
// covers it, such as the pause menu or an error message. The pause menu also opens when the program goes to the
// background.
#include "minigames/brick/screens/brick_screen.h"

class BrickGround;

class BrickGroundPanel : public BrickScreen {
 public:
  Ref<BrickGround> ground;
  void init() override;

 protected:
  void created() override;
  void closeHandler() override { menuHandler(); }

 private:
  bool played() const;
  void runWhilePlayed();
  void backHandler();
  void menuHandler();
  void showResult();
  int64_t clock_ = 0, seconds_ = 0;  // the last server time, and the number of seconds that were played
};
