#pragma once
// The screens that a script can open with `event ACTION {…}`. The story goes on at `done`, when the screen closes.
#include "framework/hook.h"

inline Hook<const std::string&> storyOpensGacha{"a story's egg draw"};     // the machine's id
inline Hook<const std::string&> storyOpensExchange{"a story's exchange"};  // its team
inline Hook<const std::string&> storyOpensShop{"a story's shop"};          // its team
inline Hook<> storyOpensEquipExchange{"a story's equipment exchange"};
