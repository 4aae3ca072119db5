/*
 * Runs each effect as one tween on the target, whose completion calls end() and so
 * effectComplete(). AlphaEffect animates the opacity. FlashEffect sets a colour and lets it fade,
 * and LightingEffect only passes another colour to the same flash().
 */
#include "framework/effects/tween_effects.h"

AlphaEffect::AlphaEffect(double time, double alpha, bool autoVisible)
    : time(time / 1000), alpha(alpha), autoVisible(autoVisible) {}

void AlphaEffect::doEffect() {
  auto node = target();
  if (!node) return;
  if (autoVisible && alpha > 0) node->visible = true;
  tween_ =
      tween(node, time, {To::alpha(alpha)}, {.ease = Ease::linear, .onComplete = on<&AlphaEffect::end>(this).kept()});
}

void AlphaEffect::end() {
  if (auto node = target()) {
    if (autoVisible && alpha == 0) node->visible = false;
    node->alpha = alpha;
  }
  effectComplete();
}

void AlphaEffect::stopEffect() {
  auto self = refTo(this);  // keeps this effect alive, because the tween may have the only reference to it
  if (auto running = std::exchange(tween_, nullptr)) running->kill();
  BaseEffect::stopEffect();
}

FlashEffect::FlashEffect(double time, uint32_t color, double amount)
    : time(time / 1000), color(color), amount(amount) {}

void FlashEffect::doEffect() { flash(ColourTransform::tint(color, amount)); }

void FlashEffect::flash(const ColourTransform& colour) {
  auto node = target();
  if (!node) return;
  auto first = colour;
  // Puts the current opacity into the tint, so that a half transparent target stays so.
  first.a = float(node->alpha);
  node->colour(first);
  t = tween(node, time, {To::noColour()}, {.onComplete = on<&FlashEffect::end>(this).kept()});
}

void FlashEffect::end() { effectComplete(); }

void FlashEffect::stopEffect() {
  auto self = refTo(this);
  // Completing the tween leads to end(), which calls the callback. `t` is emptied first, so a
  // nested stop does nothing.
  if (auto running = std::exchange(t, nullptr)) running->complete();
}

// The colour 0 isn't read, because doEffect() is replaced.
LightingEffect::LightingEffect(double time, double amount) : FlashEffect(time, 0, amount) {}
void LightingEffect::doEffect() { flash(ColourTransform::exposure(1 + amount)); }
