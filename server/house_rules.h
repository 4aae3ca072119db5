#pragma once
// Reads house_rules.json: the server's own settings, which aren't in the game's tables. Examples are shop prices,
// rewards of events and bosses, letters and gift codes.
#include "runtime/core/value.h"

const Value& houseRule(const char* section);
