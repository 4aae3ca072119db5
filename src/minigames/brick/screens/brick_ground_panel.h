#pragma once
// One match on the screen, of the stage and with the hero that the player has picked. It runs while nothing lies over
// it: the question whether to give up, the menu, which also opens when the game goes to the background, or a failure.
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
  int64_t clock_ = 0, seconds_ = 0;  // the server's, and how many of its seconds were played
};
