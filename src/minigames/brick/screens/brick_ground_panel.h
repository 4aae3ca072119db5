#pragma once
// One match on the screen, of the stage and with the hero that the player has picked. It asks before giving up, pauses
// for the back key and when the game goes to the background, and hands over to the result.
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
  bool pause();  // false: the match is over, or something else is being asked
  void backHandler();
  void menuHandler();
  void replay();
  void showResult();
  double startTime_ = 0;  // seconds
};
