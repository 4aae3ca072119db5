#include "game/net/own_question.h"

#include <algorithm>

#include "game/net/net_center.h"
#include "runtime/display/input.h"
#include "runtime/time/loop.h"
#include "ui/popups/pop_center.h"

static constexpr int64_t LONGEST = 10000;  // ms

bool OwnQuestion::welcome() {
  auto undisturbed = [](auto& panel) { return dynamic_cast<Undisturbed*>(panel.get()) != nullptr; };
  return !Input::pressed() && NetCenter::getIns()->idle() &&
         std::ranges::none_of(PopCenter::getIns()->above(), undisturbed);
}

int64_t OwnQuestion::wait() const { return std::min(int64_t(firstWait_) << std::min(tries_ - 1, 20), LONGEST); }

bool OwnQuestion::goesNow(const std::string& about) {
  if (!welcome()) return false;
  if (std::exchange(about_, about) != about) startAnew();
  if (tries_ > 0 && clockMs() - askedAt_ < wait()) return false;
  ++tries_;
  askedAt_ = clockMs();
  return true;
}
