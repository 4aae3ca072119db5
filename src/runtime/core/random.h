#pragma once
// The only source of random numbers. Tests set its seed, so all code must use these functions.
#include <cstdint>

double uniform();     // in [0, 1)
uint64_t drawSeed();  // seed for a separate generator, such as that of an InnerLoop
void seedRandom(uint64_t seed);
