/*
 * Draws from one shared generator, randomly seeded at first use.
 */
#include "runtime/random.h"

#include <random>

namespace {
std::mt19937_64& source() {
  static std::mt19937_64 one{std::random_device{}()};
  return one;
}
}  // namespace

// Keeps 53 bits, which a double holds exactly, so 1 is never returned.
double uniform() { return double(source()() >> 11) * 0x1p-53; }
void seedRandom(uint64_t seed) { source().seed(seed); }
