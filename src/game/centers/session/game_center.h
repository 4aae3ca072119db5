#pragma once
// Tasks that run while a keeper is in the game: the heartbeat to the server, the change of day, and the pause while the
// app is in the background.
#include "game/centers/keeper_center.h"

class GameCenter : public KeeperCenter {
 public:
  static Ref<GameCenter> getIns();

  void startGame();
  void resetGame();
  void checkDayChange();  // called every second; announces DAY_CHANGE
  void userChangeInGame();

  static void outFunction();  // called when the app goes to the background: pauses the frame and second timers
  static void inFunction();   // called when the app comes back: updates the clock from the server

  int inGameDay = 0;  // day number at the last checkDayChange()

 private:
  void second();
  void heartbeat();
  bool dateBehind_ = false;  // the device's date is still the day before
};
