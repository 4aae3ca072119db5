#pragma once
// Hooks with which screens open the mini-games.
#include "framework/hook.h"

class TRELPopPanel;

// The argument is the place that the game room replaces, and to which it later returns.
inline Hook<const Ref<TRELPopPanel>&> showGameRoom{"the game room"};
// Plays the mini-game of this type. `done` is called when it is over. The round costs no coins, and its score isn't
// rewarded.
inline Hook<int> playMiniGame{"a mini-game"};
