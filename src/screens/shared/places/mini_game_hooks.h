#pragma once
// Hooks with which screens open the mini-games.
#include "framework/hook.h"

class TRELPopPanel;

inline Hook<const Ref<TRELPopPanel>&> showGameRoom{"the game room"};  // replaces that place, and later returns to it
// Plays the mini-game of this type. `done` is called when it is over. The score isn't rewarded.
inline Hook<int> playMiniGame{"a mini-game"};
