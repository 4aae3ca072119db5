#pragma once
// The screens besides the egg machine that a script opens with `event ACTION {…}`. The story goes on at `done`, when
// the screen closes.
#include "framework/hook.h"

inline Hook<const std::string&> storyOpensExchange{"a story's exchange"};  // its team
inline Hook<const std::string&> storyOpensShop{"a story's shop"};          // its team
inline Hook<> storyOpensEquipExchange{"a story's equipment exchange"};
