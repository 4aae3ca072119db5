#pragma once
// Whether a fight can go as its record says: who joins later comes in from the edge, and scripts name only who is
// there.
#include "runtime/core/value.h"
#include "workshop/tell.h"

// Tells of all fights in a table, with their places.
void checkFights(const Value& table, const Tell& tell);
