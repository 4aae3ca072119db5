#pragma once
// The game's own event, with any text as its type and any value as its data.
#include "runtime/core/event.h"

class VuEvent : public Event {
 public:
  explicit VuEvent(std::string_view type, Value data = {}, bool bubbles = false, bool cancelable = false)
      : Event(type, bubbles, cancelable), data(std::move(data)) {}
  Value data;

  static constexpr const char* DISPOSE = "dispose";
  static constexpr const char* STOP = "vustop";         // sent when a bitmap clip shows its stop frame
  static constexpr const char* FEN_EVENT = "FenEvent";  // from story scripts, with the script's data
  static constexpr const char* TRACE_EVENT = "traceEvent";
  static constexpr const char* ANDROID_BACK = "androidBack";  // the device's Back key, from MobiTools
};
