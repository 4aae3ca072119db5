#pragma once
// Names of pointer events for the current device: touch events on phones, mouse events elsewhere.
#include "runtime/core/event.h"

struct MobiEvent {
  static const char* CLICK();
  static const char* MOUSE_DOWN();
  static const char* MOUSE_UP();
  static const char* MOUSE_MOVE();
  static double getStageX(const Event& event);  // 0 for events without a position
  static double getStageY(const Event& event);
};
