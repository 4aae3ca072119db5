#include "screens/shared/next_tap.h"

#include "runtime/display/input.h"
#include "runtime/display/stage.h"

namespace {
constexpr int BEFORE_OTHERS = 1000;
// CLICK and MOUSE_DOWN are also sent for touches. CLICK is the last event of a tap, and the stage receives it after the
// tapped button. So the button acts before the callback is called.
constexpr auto TAP = PointerEvent::CLICK, BEGIN = PointerEvent::MOUSE_DOWN;
}  // namespace

void NextTap::await(const Callback<>& callback) {
  cancel();
  tapped_ = callback;
  // Listens for taps only from the next press on. Otherwise the end of the tap that opened the menu would close it.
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
