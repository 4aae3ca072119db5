#pragma once
// Runs the game once a keeper has entered it: the heartbeat, the change of day, and the stop in the background.
#include "game/centers/keeper_center.h"

class GameCenter : public KeeperCenter {
 public:
  static Ref<GameCenter> getIns();

  void startGame();
  void resetGame();
  void checkDayChange();  // each second; broadcasts DAY_CHANGE
  void userChangeInGame();

  static void outFunction();  // the app goes to the background: frames and seconds stand still
  static void inFunction();   // it is back: the clock catches up with the server's

  int inGameDay = 0;  // the day that was seen last

 private:
  void second();
  void heartbeat();
  bool dateBehind_ = false;  // on the device it is still the day before
};
