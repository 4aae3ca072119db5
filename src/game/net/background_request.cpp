/*
 * Spaces out repeated requests: shouldSend() counts each permission in tries_ and notes its time,
 * and interval() derives the next wait from that count. A new reason or resetInterval() sets the
 * count to 0, which skips the wait.
 */
#include "game/net/background_request.h"

#include <algorithm>

#include "game/net/net_center.h"
#include "runtime/display/input.h"
#include "runtime/time/loop.h"
#include "ui/popups/pop_center.h"

static constexpr int64_t LONGEST = 10000;  // the longest interval between two requests for the same reason, in ms

bool BackgroundRequest::allowed() {
  auto blocks = [](auto& panel) { return dynamic_cast<BlocksBackgroundRequests*>(panel.get()) != nullptr; };
  return !Input::pressed() && NetCenter::getIns()->idle() && std::ranges::none_of(PopCenter::getIns()->above(), blocks);
}

int64_t BackgroundRequest::interval() const {
  // Needs tries_ >= 1, as a negative shift is undefined. A firstWait_ of 3000 gives 3000, 6000,
  // then 10000 ms.
  return std::min(int64_t(firstWait_) << std::min(tries_ - 1, 20), LONGEST);
}

bool BackgroundRequest::shouldSend(const std::string& reason) {
  if (!allowed()) return false;
  if (std::exchange(reason_, reason) != reason) resetInterval();
  if (tries_ > 0 && clockMs() - sentAt_ < interval()) return false;
  ++tries_;
  sentAt_ = clockMs();
  return true;
}
