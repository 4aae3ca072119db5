#include "framework/effects/shake_effect.h"

#include <cmath>

#include "runtime/time/timer.h"

ShakeEffect::ShakeEffect(double xd, double yd, double damping) : xd(xd), yd(yd), damping(damping) {}

void ShakeEffect::doEffect() {
  if (!timer_) timer_ = make<Timer>(30);
  xf_ = yf_ = 0;
  step_ = 0;
  factor_ = damping;
  timer_->addEventListener(Timer::TIMER, on<&ShakeEffect::tick>(this).kept());
  timer_->start();
}

void ShakeEffect::tick() {
  auto node = target();
  if (node) move(*node, -xf_, -yf_);
  if (!node || (step_ > 0 && std::abs(xf_) < 0.5 && std::abs(yf_) < 0.5)) {
    rest();
    return effectComplete();
  }
  int side = step_++ % 2 ? -1 : 1;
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
  timer_->stop();
  timer_->removeListeners();
  xf_ = yf_ = 0;
}

void ShakeEffect::stopEffect() {
  if (!effecting()) return;
  auto self = refTo(this);
  if (auto node = target()) move(*node, -xf_, -yf_);
  rest();
  BaseEffect::stopEffect();
}
