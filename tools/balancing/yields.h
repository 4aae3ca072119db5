#pragma once
// Returns the average number of items that a reward in the tables gives.
#include <map>

#include "runtime/core/value.h"

std::map<int, double> itemsOf(const Value& reward);  // by type; an egg has the type of its species
