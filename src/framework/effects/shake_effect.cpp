/*
 * Shifts the target to alternating sides every 30 ms. xf_ and yf_ hold the offset now applied,
 * which tick() takes back before adding the next, so other movement of the node is kept.
 */
#include "framework/effects/shake_effect.h"

#include <cmath>

#include "framework/drivers/caller.h"

ShakeEffect::ShakeEffect(double xd, double yd, double damping) : xd(xd), yd(yd), damping(damping) {}

void ShakeEffect::doEffect() {
  rest();
  step_ = 0;
  factor_ = damping;
  Caller::delayCall(on<&ShakeEffect::tick>(this).kept(), 30, 0);
}

void ShakeEffect::tick() {
  auto node = target();
  if (node) move(*node, -xf_, -yf_);
  // Before the first step the offset is also 0.
  if (!node || (step_ > 0 && std::abs(xf_) < 0.5 && std::abs(yf_) < 0.5)) {
    rest();
    return effectComplete();
  }
  int side = step_++ % 2 ? -1 : 1;
  // With xd 10 and damping 0.8 the offsets are 8, -6, 5, -4 and so on, until trunc() gives 0.
  xf_ = side * std::trunc(xd * factor_);
  yf_ = side * std::trunc(yd * factor_);
  move(*node, xf_, yf_);
  factor_ *= damping;
}

void ShakeEffect::move(Node& node, double x, double y) {
  node.x += x;
  node.y += y;
}

void ShakeEffect::rest() {
  Caller::stopCall(on<&ShakeEffect::tick>(this));
  xf_ = yf_ = 0;
}

void ShakeEffect::stopEffect() {
  if (!effecting()) return;
  auto self = refTo(this);
  if (auto node = target()) move(*node, -xf_, -yf_);
  rest();
  BaseEffect::stopEffect();
}
