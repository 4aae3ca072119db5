#pragma once
// Screens that a script opens with `event ACTION {…}`, except for the egg machine. The screen calls `done` when it
// closes, and the story continues.
#include "framework/hook.h"

inline Hook<const std::string&> storyOpensExchange{"a story's exchange"};  // argument: `team` of the exchanges to show
inline Hook<const std::string&> storyOpensShop{"a story's shop"};          // argument: `team` of the goods to show
inline Hook<> storyOpensEquipExchange{"a story's equipment exchange"};
