#include "screens/shared/next_tap.h"

#include "framework/device/mobi_tools.h"
#include "framework/vu_event.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"

namespace {
constexpr int BEFORE_OTHERS = 1000, BEFORE_PANELS = 1;
// The last event of a tap, also of a finger's: buttons hear this one, and must have acted by then.
constexpr auto TAP = PointerEvent::CLICK, BEGIN = PointerEvent::MOUSE_DOWN;
}  // namespace

void NextTap::await(const Callback<>& tapped) {
  cancel();
  tapped_ = tapped;
  // Not yet for taps: a finger may still rest on what it has just opened.
  Stage::getIns()->addEventListener(BEGIN, on<&NextTap::listen>(this), true);
}

void NextTap::awaitOrBack(const Callback<>& closed) {
  await(closed);
  MobiTools::getIns()->addEventListener(VuEvent::ANDROID_BACK, on<&NextTap::hearBack>(this), false, BEFORE_PANELS);
}

void NextTap::cancel() {
  tapped_ = {};
  Stage::getIns()->removeEventListener(BEGIN, on<&NextTap::listen>(this), true);
  Stage::getIns()->removeEventListener(TAP, on<&NextTap::hear>(this));
  MobiTools::getIns()->removeEventListener(VuEvent::ANDROID_BACK, on<&NextTap::hearBack>(this));
}

void NextTap::listen() { Stage::getIns()->addEventListener(TAP, on<&NextTap::hear>(this), false, BEFORE_OTHERS); }

void NextTap::hear() {
  auto tapped = tapped_;
  cancel();
  tapped();
}

void NextTap::hearBack(Event& key) {
  key.stopAll();
  hear();
}
