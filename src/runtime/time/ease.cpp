// The curves of tweens, from 0 to 1. "Out" is "in" run backwards, and "in-out" combines half of each.
#include <cmath>
#include <numbers>

#include "runtime/time/tween.h"

namespace {
using Ease::Curve;
constexpr double PI = std::numbers::pi;

// Mirrors the curve in both directions: quadOut(0.25) is 1 - 0.75 * 0.75 = 0.4375.
template <Curve In>
double out(double t) {
  return 1 - In(1 - t);
}
// Each half takes half the time and half the height. quadInOut(0.75) is 1 - 0.25 / 2 = 0.875.
template <Curve In>
double inOut(double t) {
  return t < 0.5 ? In(2 * t) / 2 : 1 - In(2 - 2 * t) / 2;
}

}  // namespace

namespace Ease {
double linear(double t) { return t; }
// In floating point, cos(PI / 2) isn't exactly 0, so the end is set to 1.
double sineIn(double t) { return t >= 1 ? 1 : 1 - std::cos(t * PI / 2); }
double sineOut(double t) { return out<sineIn>(t); }
double sineInOut(double t) { return (1 - std::cos(t * PI)) / 2; }
double quadIn(double t) { return t * t; }
double quadOut(double t) { return out<quadIn>(t); }
double quadInOut(double t) { return inOut<quadIn>(t); }
double cubicIn(double t) { return t * t * t; }
double cubicOut(double t) { return out<cubicIn>(t); }
double cubicInOut(double t) { return inOut<cubicIn>(t); }
double quartIn(double t) { return t * t * t * t; }
double quartOut(double t) { return out<quartIn>(t); }
double quartInOut(double t) { return inOut<quartIn>(t); }
double quintIn(double t) { return t * t * t * t * t; }
double quintOut(double t) { return out<quintIn>(t); }
double quintInOut(double t) { return inOut<quintIn>(t); }
// The formula gives 1 / 1024 at 0, so the start is set to 0.
double expoIn(double t) { return t <= 0 ? 0 : std::exp2(10 * (t - 1)); }
double expoOut(double t) { return out<expoIn>(t); }
double expoInOut(double t) { return inOut<expoIn>(t); }
// Negative until t is about 0.63, so the movement first backs up.
double backIn(double t) { return t * t * (2.70158 * t - 1.70158); }
double backOut(double t) { return out<backIn>(t); }
double elasticIn(double t) {
  constexpr double PERIOD = 0.3;
  if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
  return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - PERIOD / 4) * 2 * PI / PERIOD);
}
double elasticOut(double t) { return out<elasticIn>(t); }
// Four parabolas. As n is d * d, the first reaches 1 at 1 / d. The others are centred on their
// stretch of time, with low points at 0.75, 0.9375 and 0.984375.
double bounceOut(double t) {
  constexpr double n = 7.5625, d = 2.75;
  if (t < 1 / d) return n * t * t;
  if (t < 2 / d) return t -= 1.5 / d, n * t * t + 0.75;
  if (t < 2.5 / d) return t -= 2.25 / d, n * t * t + 0.9375;
  return t -= 2.625 / d, n * t * t + 0.984375;
}
}  // namespace Ease
