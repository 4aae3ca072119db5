#include "runtime/core/random_source.h"

#include "runtime/time/inner_loop.h"

namespace {
std::mt19937_64& source() {
  static std::mt19937_64 one{std::random_device{}()};
  auto inner = InnerLoop::entered();
  return inner ? inner->rng() : one;
}
}  // namespace

double uniform() { return double(source()() >> 11) * 0x1p-53; }
uint64_t drawSeed() { return uint64_t(uniform() * 0x1p53); }
void seedRandom(uint64_t seed) { source().seed(seed); }
