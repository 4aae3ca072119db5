#pragma once
// The ways from the screens into the mini-games.
#include "framework/hook.h"

class TRELPopPanel;

inline Hook<const Ref<TRELPopPanel>&> showGameRoom{"the game room"};  // takes that place over, and goes back to it
inline Hook<int> playMiniGame{"a mini-game"};  // by its type, for nothing; `done` comes when it is over
