#pragma once
// Broadcasts between the parts of the brick game.
#include "framework/channel.h"

struct BrickEvent {
  static constexpr Channel<> GAME_OVER{"brickGameOver"};   // the player leaves the brick game
  static constexpr Channel<> HIDE_OUT{"hideOut"};          // a match has ended
  static constexpr Channel<> MONEY{"money"};               // coins were spent
  static constexpr Channel<> LEVEL_BACK{"levelBack"};      // the player gives up in the pause menu
  static constexpr Channel<> LEVEL_REPLAY{"levelReplay"};  // the player restarts the match in the pause menu
};
