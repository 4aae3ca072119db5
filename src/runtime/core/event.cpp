#include "runtime/core/event.h"

#include <algorithm>

#include "runtime/time/loop.h"

template <class Which>
void Dispatcher::end(Which which) {
  auto from = std::stable_partition(registrations_.begin(), registrations_.end(), [&](auto& r) { return !which(*r); });
  if (from == registrations_.end()) return;
  // `ending` is destroyed at the end of this function. This may destroy the owners of the listeners, whose destructors
  // may use this dispatcher.
  Registrations ending(from, registrations_.end());
  registrations_.erase(from, registrations_.end());
  for (auto& r : ending) r->gone = true;
}

void Dispatcher::addEventListener(std::string_view type, const Listener& listener, bool useCapture, int priority,
                                  bool) {
  if (!listener) return;
  end([](auto& r) { return !r.listener.alive(); });
  auto same = [&](auto& r) { return r->capture == useCapture && r->type == type && r->listener == listener; };
  if (std::any_of(registrations_.begin(), registrations_.end(), same)) return;
  auto at = std::find_if(registrations_.begin(), registrations_.end(), [&](auto& r) { return r->priority < priority; });
  registrations_.insert(
      at, std::make_shared<Registration>(Registration{std::string(type), useCapture, priority, listener}));
  if (type == Event::ENTER_FRAME) Loop::listenToFrames(refTo(this));
}

void Dispatcher::removeEventListener(std::string_view type, const Listener& listener, bool useCapture) {
  end([&](auto& r) { return r.capture == useCapture && r.type == type && r.listener == listener; });
}

bool Dispatcher::hasEventListener(std::string_view type) const {
  return std::any_of(registrations_.begin(), registrations_.end(),
                     [&](auto& r) { return r->type == type && r->listener.alive(); });
}

void Dispatcher::removeListeners(std::string_view type) {
  end([&](auto& r) { return r.type == type; });
}
void Dispatcher::removeListeners() {
  end([](auto&) { return true; });
}

bool Dispatcher::dispatchEvent(Event& event) {
  if (auto running = std::exchange(event.currentTarget, nullptr)) {
    // A listener of this event is dispatching the same event again. Afterwards, the event's state is restored for the
    // remaining listeners.
    auto state = std::tie(event.target, event.stopped_, event.stoppedAll_, event.cancelled_, event.reached_);
    std::tuple<Dispatcher*, bool, bool, bool, bool> before = state;
    state = std::tuple(nullptr, false, false, false, false);
    bool goesOn = dispatchEvent(event);
    state = before;
    event.currentTarget = running;
    return goesOn;
  }
  auto path = pathUp();
  event.target = this;
  auto self = refTo(this);  // keeps this object alive while the event is sent, as `path` does for the nodes above
  for (size_t i = path.size(); i-- > 0 && !event.stopped_;) path[i]->callListeners(event, true);
  if (!event.stopped_) {
    if (inTree()) callListeners(event, true);
    event.reached_ = !event.stoppedAll_;
    if (event.reached_) callListeners(event, false);
  }
  if (event.bubbles)
    for (size_t i = 0; i < path.size() && !event.stopped_; ++i) path[i]->callListeners(event, false);
  event.currentTarget = nullptr;
  return !event.cancelled_;
}

bool Dispatcher::notify(std::string_view type) {
  if (registrations_.empty() || !hasEventListener(type)) return false;
  auto self = refTo(this);
  Event event(type);
  event.target = this;
  callListeners(event, false);
  return true;
}

void Dispatcher::callListeners(Event& event, bool capture) {
  // A copy of the list. Listeners that are added during this call aren't called by it, and removed ones are marked as
  // `gone`.
  Registrations now;
  for (auto& r : registrations_)
    if (r->capture == capture && r->type == event.type) now.push_back(r);
  event.currentTarget = this;
  for (auto& r : now) {
    if (event.stoppedAll_) return;
    if (!r->gone) r->listener.guarded(event);
  }
}
