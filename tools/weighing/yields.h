#pragma once
// What a reward of the tables gives on average.
#include <map>

#include "runtime/core/value.h"

std::map<int, double> itemsOf(const Value& reward);  // by type; an egg has the type of its species
