#pragma once
// The bus of the whole application. Changes of the game's state are announced here, and the screens that show them
// listen. Mind the order of the flags: it isn't that of a Dispatcher.
#include "runtime/core/event.h"

class GlobalBroadcast {
 public:
  GlobalBroadcast() = delete;
  static void addEventListener(std::string_view type, const Dispatcher::Listener& listener,
                               bool useWeakReference = true, bool useCapture = false, int priority = 0);
  static void removeEventListener(std::string_view type, const Dispatcher::Listener& listener, bool useCapture = false);
  static bool hasEventListener(std::string_view type);
  // False exactly when a listener cancelled a cancelable event.
  static bool dispatchEvent(Event& event);
  static bool dispatchEvent(Event&& event) { return dispatchEvent(event); }
};
