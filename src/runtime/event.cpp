/*
 * Keeps the listeners of an object in one list, ordered by falling priority, and calls them for
 * events. dispatchEvent() walks the path from its far end to the target with capturing listeners,
 * then calls the target's own, and walks back if the event bubbles. notify() skips the path and
 * calls only the target's listeners that don't capture. Both end in callListeners(), which works
 * on a copy, so that listeners may add and remove others while it runs.
 */
#include "runtime/event.h"

#include <algorithm>

#include "runtime/loop.h"

namespace {
uint64_t registered = 0;  // tells what was added during a dispatch from what was there before
}

void Dispatcher::addEventListener(std::string_view type, const Listener& listener, bool useCapture, int priority,
                                  bool) {
  if (!listener) return;
  std::erase_if(registrations_, [](auto& r) { return !r.listener.alive(); });
  auto same = [&](auto& r) { return r.capture == useCapture && r.type == type && r.listener == listener; };
  if (std::any_of(registrations_.begin(), registrations_.end(), same)) return;
  // Inserts before the first lower priority, so listeners of equal priority run in the order in
  // which they were added.
  auto at = std::find_if(registrations_.begin(), registrations_.end(), [&](auto& r) { return r.priority < priority; });
  registrations_.insert(at, {std::string(type), useCapture, priority, ++registered, listener});
  // The loop holds only a weak reference and drops it once no live listener for this type is left.
  if (type == Event::ENTER_FRAME) Loop::listenToFrames(refTo(this));
}

void Dispatcher::removeEventListener(std::string_view type, const Listener& listener, bool useCapture) {
  auto same = [&](auto& r) { return r.capture == useCapture && r.type == type && r.listener == listener; };
  auto at = std::find_if(registrations_.begin(), registrations_.end(), same);
  if (at == registrations_.end()) return;
  auto ending = std::move(*at);  // goes last: it may hold its owner
  registrations_.erase(at);
}

bool Dispatcher::hasEventListener(std::string_view type) const {
  return std::any_of(registrations_.begin(), registrations_.end(),
                     [&](auto& r) { return r.type == type && r.listener.alive(); });
}

void Dispatcher::removeListeners(std::string_view type) {
  auto from =
      std::stable_partition(registrations_.begin(), registrations_.end(), [&](auto& r) { return r.type != type; });
  // Destroyed at the end of the function, when the list is consistent again: the end of a listener
  // may free objects that use this one.
  std::vector<Registration> ending(std::make_move_iterator(from), std::make_move_iterator(registrations_.end()));
  registrations_.erase(from, registrations_.end());
}

void Dispatcher::removeListeners() { auto ending = std::exchange(registrations_, {}); }

bool Dispatcher::dispatchEvent(Event& event) {
  auto path = pathUp();
  event.target = this;
  auto self = refTo(this);  // the path lives at least as long as the event
  for (size_t i = path.size(); i-- > 0 && !event.stopped_;) path[i]->callListeners(event, true);
  if (!event.stopped_) {
    if (inTree()) callListeners(event, true);
    // Stopping the event in the target's capturing listeners doesn't keep it from the other
    // listeners of the target; only stopping it for all does.
    event.reached_ = !event.stoppedAll_;
    if (event.reached_) callListeners(event, false);
  }
  if (event.bubbles)
    for (size_t i = 0; i < path.size() && !event.stopped_; ++i) path[i]->callListeners(event, false);
  event.currentTarget = nullptr;
  return !event.cancelled_;
}

void Dispatcher::notify(std::string_view type) {
  if (registrations_.empty() || !hasEventListener(type)) return;
  auto self = refTo(this);
  Event event(type);
  event.target = this;
  callListeners(event, false);
}

void Dispatcher::callListeners(Event& event, bool capture) {
  std::vector<std::pair<uint64_t, Listener>> now;
  for (auto& r : registrations_)
    if (r.capture == capture && r.type == event.type) now.emplace_back(r.order, r.listener);
  event.currentTarget = this;
  for (auto& [order, listener] : now) {
    if (event.stoppedAll_) return;
    // Skips what an earlier listener has removed. One that was removed and added again has a new
    // number, so it waits for the next event.
    bool there = std::any_of(registrations_.begin(), registrations_.end(),
                             [&, order = order](auto& r) { return r.order == order; });
    if (!there || !listener) continue;
    try {
      listener(event);
    } catch (const std::exception& failure) {
      // A listener that throws doesn't keep the others from running.
      logFailure(failure);
    }
  }
}
