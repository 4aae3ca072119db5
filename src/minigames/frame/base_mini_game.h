#pragma once
// The base of every mini-game: its score, and the one report of it. A game enters itself in its own source file,
//   static const bool runnerKnown = Makers<BaseMiniGame, int>::add<MiniGame1_Runner>(MiniGameType::GAME_RUNNER);
// and MiniGamePanel shows it, starts it and disposes it.
#include "framework/display/vu_sprite.h"

class BaseMiniGame : public VuSprite {
 public:
  int score = 0;
  Callback<int> onComplete;  // the host's

  virtual void gamestart() {}
  void gameover() { std::exchange(onComplete, {})(score); }  // only the first call counts
};
