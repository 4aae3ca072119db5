#pragma once
// The one source of chance. Tests seed it; whatever draws takes it from here.
#include <cstdint>

double uniform();  // in [0, 1)
void seedRandom(uint64_t seed);
