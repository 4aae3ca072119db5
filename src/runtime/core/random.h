#pragma once
// The one source of chance. Tests seed it; whatever draws takes it from here.
#include <cstdint>

double uniform();     // in [0, 1)
uint64_t drawSeed();  // for a source of its own, as an InnerLoop has
void seedRandom(uint64_t seed);
