#pragma once
// The table house_rules: the server's own settings, which the game doesn't read. Examples are shop prices, rewards of
// events and bosses, letters and gift codes.
#include "runtime/core/value.h"

inline Value houseRules;  // GameServer reads it together with the game's tables
inline const Value& houseRule(const char* section) { return houseRules[section]; }
