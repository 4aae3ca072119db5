#pragma once
// Base of tests of the mini-games: rounds without the page of rules and the countdown. The test steps the frames.
#include "minigames/frame/arcade_game.h"
#include "support/session.h"

class Arcade : public ScreenSession {
 protected:
  using State = ArcadeGame::State;

  template <class Game>
  static Ref<Game> begin() {
    auto game = make<Game>();
    game->play();
    return game;
  }
  static void run(ArcadeGame& game, double ms) {
    for (int left = int(std::lround(ms / InnerLoop::FRAME_MS)); left > 0; --left) game.loop->step();
  }
  template <class Done>
  static bool runUntil(ArcadeGame& game, Done done) {  // returns false if the round ended first
    while (!done()) {
      if (game.state() != State::PLAYING) return false;
      if (seconds(game) > 1200) throw std::runtime_error("this round never ends");
      game.loop->step();
    }
    return true;
  }
  static double seconds(const ArcadeGame& game) { return game.loop->frame() / double(Loop::FRAME_RATE); }
};
