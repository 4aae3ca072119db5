#include "screens/shared/next_tap.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/oncer.h"
#include "runtime/stage.h"

namespace {
constexpr int BEFORE_OTHERS = 1000;
}  // namespace

void NextTap::await(const Callback<>& tapped) {
  cancel();
  tapped_ = tapped;
  Oncer::lastRun(on<&NextTap::listen>(this));
}

void NextTap::cancel() {
  tapped_ = {};
  Stage::getIns()->removeEventListener(MobiEvent::CLICK(), on<&NextTap::hear>(this));
}

void NextTap::listen() {
  if (tapped_) Stage::getIns()->addEventListener(MobiEvent::CLICK(), on<&NextTap::hear>(this), false, BEFORE_OTHERS);
}

void NextTap::hear() {
  auto tapped = tapped_;
  cancel();
  tapped();
}
