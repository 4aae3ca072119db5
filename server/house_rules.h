#pragma once
// house_rules.json: what the team that runs the game decides and the game's tables don't say. Shop prices, what events
// and bosses give, letters, gift codes.
#include "runtime/core/value.h"

const Value& houseRule(const char* section);
