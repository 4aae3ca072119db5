#pragma once
// What the parts of the brick game tell each other.
#include "framework/channel.h"

struct BrickEvent {
  static constexpr Channel<> GAME_OVER{"brickGameOver"};   // the player leaves the brick game
  static constexpr Channel<> HIDE_OUT{"hideOut"};          // a match has ended
  static constexpr Channel<> MONEY{"money"};               // coins were spent
  static constexpr Channel<> LEVEL_BACK{"levelBack"};      // from the pause menu: give up
  static constexpr Channel<> LEVEL_REPLAY{"levelReplay"};  // from the pause menu: once more
};
