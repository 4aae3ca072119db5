#pragma once
// The base of all mini-games. It stores the score and reports it once, at the end. A game registers itself in its
// source file,
//   static const bool runnerKnown = Makers<BaseMiniGame, int>::add<MiniGame1_Runner>(MiniGameType::GAME_RUNNER);
// and MiniGamePanel shows, starts and disposes it.
#include "framework/display/vu_sprite.h"

class BaseMiniGame : public VuSprite {
 public:
  int score = 0;
  Callback<int> onComplete;  // set by MiniGamePanel

  virtual void gamestart() {}
  void gameover() { std::exchange(onComplete, {})(score); }  // only the first call counts
};
