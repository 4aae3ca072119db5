/*
 * Starts an effect on a target and holds its completion callback until it completes or stops.
 */
#include "framework/effects/base_effect.h"

void BaseEffect::startEffect(const Ref<Node>& target, const Callback<>& onComplete) {
  target_ = target;
  onComplete_ = onComplete;
  effecting_ = true;
  doEffect();
}

void BaseEffect::stopEffect() {
  effecting_ = false;
  auto dropped = std::exchange(onComplete_, {});
}

void BaseEffect::effectComplete() {
  if (!onComplete_) return;
  effecting_ = false;
  // Emptied before the call, so that the callback can start the effect again.
  std::exchange(onComplete_, {})();
}
