#pragma once
// The only source of random numbers. Tests set its seed, so all code must use these functions.
#include <cstdint>

double uniform();     // returns a random number from 0 up to, but not including, 1
uint64_t drawSeed();  // seed for a separate generator, such as that of an InnerLoop
void seedRandom(uint64_t seed);
