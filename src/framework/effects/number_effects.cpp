/*
 * Writes a changing number into a text field. JumpToNumEffect tweens `start` and shows it at every
 * update, while JumpNumEffect raises `scale` on the frames that its Jumper lets through. Both look
 * up the field anew each time, and stop when it is gone.
 */
#include "framework/effects/number_effects.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "framework/drivers/enter_frame_driver.h"
#include "runtime/text/text_field.h"

JumpToNumEffect::JumpToNumEffect(int timeMs, double end, int fix)
    : time(timeMs), end(end), fix(std::clamp(fix, 0, 20)) {}

Ref<TextField> JumpToNumEffect::text() const { return std::dynamic_pointer_cast<TextField>(target()); }

void JumpToNumEffect::doEffect() {
  auto field = text();
  if (!field) return;
  start = Value(field->text()).num();
  t = tween(refTo(this), time / 1000.0, {To::field<&JumpToNumEffect::start>(end)},
            {.onUpdate = on<&JumpToNumEffect::show>(this), .onComplete = on<&JumpToNumEffect::ended>(this).kept()});
}

void JumpToNumEffect::show() {
  auto field = text();
  if (!field) return stopEffect();
  // With fix 1, 12.34 becomes 123.4, then 123, then 12.3.
  double shift = std::pow(10, fix), rounded = std::round(start * shift) / shift + 0.0;  // + 0.0 avoids "-0"
  char shown[64];
  std::snprintf(shown, sizeof shown, "%.*f", fix, rounded);
  field->text(shown);
}

void JumpToNumEffect::ended() { effectComplete(); }

void JumpToNumEffect::stopEffect() {
  // Killing the tween may release the last reference to this effect.
  auto self = refTo(this);
  if (auto running = std::exchange(t, nullptr)) running->kill();
}

JumpNumEffect::JumpNumEffect(int number, double add, int frameJump)
    : number(number), add(add), frameJump(frameJump), jumper(frameJump) {}

void JumpNumEffect::doEffect() {
  // A fresh Jumper passes its first call. frameJump must be at least 1, because less would be a
  // probability.
  jumper = Jumper(frameJump);
  scale = 0;
  EnterFrameDriver::getIns()->regist(on<&JumpNumEffect::step>(this).kept());
}

void JumpNumEffect::step() {
  auto field = std::dynamic_pointer_cast<TextField>(target());
  if (!field) return stopEffect();
  if (!jumper.jump()) return;
  if (scale >= 1) {
    field->text(std::to_string(number));
    EnterFrameDriver::getIns()->remove(on<&JumpNumEffect::step>(this));
    effectComplete();
  } else {
    // Number 10 with add 0.4 shows 4, 8, 10, and then completes on the next step that passes. add
    // must be positive.
    scale = std::min(scale + add, 1.0);
    field->text(std::to_string(int(scale * number)));
  }
}

void JumpNumEffect::stopEffect() {
  auto self = refTo(this);
  EnterFrameDriver::getIns()->remove(on<&JumpNumEffect::step>(this));
  BaseEffect::stopEffect();
}
