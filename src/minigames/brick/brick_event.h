#pragma once
// What the parts of the brick game tell each other on the broadcast bus.

struct BrickEvent {
  static constexpr auto GAME_OVER = "brickGameOver";   // the player leaves the brick game
  static constexpr auto HIDE_OUT = "hideOut";          // a match has ended
  static constexpr auto MONEY = "money";               // coins were spent
  static constexpr auto LEVEL_BACK = "levelBack";      // from the pause menu: give up
  static constexpr auto LEVEL_REPLAY = "levelReplay";  // from the pause menu: once more
};
