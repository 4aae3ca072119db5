#include "screens/shared/next_tap.h"

#include "runtime/display/input.h"
#include "runtime/display/stage.h"

namespace {
constexpr int BEFORE_OTHERS = 1000;
// The last event of a tap, also sent for touches. Buttons react to it, too, and do so before the stage does.
constexpr auto TAP = PointerEvent::CLICK, BEGIN = PointerEvent::MOUSE_DOWN;
}  // namespace

void NextTap::await(const Callback<>& callback) {
  cancel();
  tapped_ = callback;
  // Listens for taps only after the next press, because a touch may still rest on the button that opened the menu.
  Stage::getIns()->addEventListener(BEGIN, on<&NextTap::listen>(this), true);
}

void NextTap::cancel() {
  tapped_ = {};
  Stage::getIns()->removeEventListener(BEGIN, on<&NextTap::listen>(this), true);
  Stage::getIns()->removeEventListener(TAP, on<&NextTap::tapped>(this));
}

void NextTap::listen() { Stage::getIns()->addEventListener(TAP, on<&NextTap::tapped>(this), false, BEFORE_OTHERS); }

void NextTap::tapped() {
  auto callback = tapped_;
  cancel();
  callback();
}
