/*
 * Shapes uniform random numbers into signs, ranges, points, shuffled orders and weighted choices.
 * The Random functions draw from uniform(), while the SeedRandom functions depend on their
 * arguments alone, so equal input gives equal results. Random::integer() shares the rounding of
 * SeedRandom::integer().
 */
#include "framework/maths/random.h"

#include <cmath>

#include "runtime/core/clamp.h"
#include "runtime/core/log.h"
#include "runtime/core/mapper.h"
#include "runtime/core/random_source.h"

static double roundHalfUp(double v) { return std::floor(v + 0.5); }

int Random::direction() { return uniform() < 0.5 ? 1 : -1; }
double Random::number(double start, double end) { return start + (end - start) * uniform(); }
int Random::integer(double start, double end) { return SeedRandom::integer(start, end, uniform()); }
double Random::numberWithDirection(double start, double end) {
  // A separate statement fixes the order of the draws: first the size, then the sign. Within one
  // product the order would be unspecified.
  double drawn = number(start, end);
  return drawn * direction();
}
double Random::integerWithDirection(double start, double end) {
  double drawn = integer(start, end);
  return drawn * direction();
}

Point Random::pointWithRect(const Value& rect) {
  return pointWithRectangle({rect["x"].num(), rect["y"].num(), rect["w"].num(), rect["h"].num()});
}
Point Random::pointWithRectangle(const Rect& rect) {
  double x = rect.x + uniform() * rect.width;
  return {x, rect.y + uniform() * rect.height};
}

std::vector<size_t> Random::order(size_t count) {
  std::vector<size_t> left(count), order;
  for (size_t i = 0; i < count; ++i) left[i] = i;
  for (; !left.empty(); --count) {
    // `count` shrinks together with `left`, so the index stays inside as long as uniform() is
    // below 1.
    auto at = left.begin() + std::ptrdiff_t(uniform() * double(count));
    order.push_back(*at);
    left.erase(at);
  }
  return order;
}

size_t Random::pick(const Value::List& shuffled, const std::string& valueName) {
  std::vector<double> weights;
  double total = 0, sum = 0;
  for (auto& element : shuffled) {
    // A missing weight makes the total NAN. Every comparison below then fails, and the size of the
    // list is returned as a sign of failure.
    weights.push_back(Mapper::has(element, valueName) ? Mapper::get(element, valueName).number() : NAN);
    total += weights.back();
  }
  if (shuffled.empty()) return 0;
  double draw = total * uniform();
  // Weights 1 and 3 with a draw of 2: the sum 1 is too small, the sum 4 reaches it, so index 1 is
  // chosen.
  for (size_t i = 0; i < weights.size(); ++i)
    if (sum += weights[i]; draw <= sum) return i;
  logLine("fail chose:", draw, total, sum);
  return weights.size();
}

int SeedRandom::integer(double start, double end, double seed) {
  double from = wrappedInt(start), to = wrappedInt(end);
  // Both ends are possible, but each gets half the share of an inner number: for 1 to 3, seeds
  // below 0.25 give 1, those from 0.75 give 3.
  return wrappedInt(roundHalfUp(from + (to - from) * seed));
}

double SeedRandom::seedRandom(double seed, double num) {
  auto step = [](double of, double by) {
    double v = by * (std::fmod(of * 9301 + 49297, 233280) / 233280);
    // Subtracting the nearest whole number leaves a value from -0.5 up to, but not including, 0.5.
    return v - roundHalfUp(v);
  };
  // The inner result, as a whole number from -500 to 499, is the factor of the outer step. Seed 0
  // and num 1 give 0.2113, thus 211, and finally about -0.411.
  return step(std::fmod(seed, 9), std::trunc(step(seed, wrappedInt(num)) * 1000));
}
