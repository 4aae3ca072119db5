#pragma once
// The screens that a script can open with `event ACTION {…}`. Each calls `done` when it closes, and the story
// continues. The egg machine has its own hook, showGacha.
#include "framework/hook.h"

inline Hook<const std::string&> storyOpensExchange{"a story's exchange"};  // argument: `team` of the exchanges to show
inline Hook<const std::string&> storyOpensShop{"a story's shop"};          // argument: `team` of the goods to show
inline Hook<> storyOpensEquipExchange{"a story's equipment exchange"};
