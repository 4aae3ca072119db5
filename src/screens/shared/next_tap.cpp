#include "screens/shared/next_tap.h"

#include "framework/drivers/oncer.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"

namespace {
constexpr int BEFORE_OTHERS = 1000;
// The last event of a tap, also of a finger's: buttons hear this one, and must have acted by then.
constexpr auto TAP = PointerEvent::CLICK;
}  // namespace

void NextTap::await(const Callback<>& tapped) {
  cancel();
  tapped_ = tapped;
  Oncer::lastRun(on<&NextTap::listen>(this));
}

void NextTap::cancel() {
  tapped_ = {};
  Stage::getIns()->removeEventListener(TAP, on<&NextTap::hear>(this));
}

void NextTap::listen() {
  if (tapped_) Stage::getIns()->addEventListener(TAP, on<&NextTap::hear>(this), false, BEFORE_OTHERS);
}

void NextTap::hear() {
  auto tapped = tapped_;
  cancel();
  tapped();
}
