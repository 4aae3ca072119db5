/*
 * Forwards every call to one shared Dispatcher, which bus() creates on first use, so listeners and
 * senders need no reference to each other.
 */
#include "framework/global_broadcast.h"

namespace {
struct Bus : Dispatcher {};
Ref<Bus> bus() { return Singleton::getInstanceOrCreate<Bus>(); }
}  // namespace

void GlobalBroadcast::addEventListener(std::string_view type, const Dispatcher::Listener& listener,
                                       bool useWeakReference, bool useCapture, int priority) {
  // The flags change places here. bool and int convert into each other silently, so the compiler
  // wouldn't notice a mix-up.
  bus()->addEventListener(type, listener, useCapture, priority, useWeakReference);
}

void GlobalBroadcast::removeEventListener(std::string_view type, const Dispatcher::Listener& listener,
                                          bool useCapture) {
  bus()->removeEventListener(type, listener, useCapture);
}

bool GlobalBroadcast::hasEventListener(std::string_view type) { return bus()->hasEventListener(type); }
bool GlobalBroadcast::dispatchEvent(Event& event) { return bus()->dispatchEvent(event); }
