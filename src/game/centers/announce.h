#pragma once
// Tells the bus of a change in the keeper's record:  announce(QELEvent::ROOM_ADD, room);
#include "framework/global_broadcast.h"
#include "game/model/qel_event.h"

inline void announce(const char* type, Value data = {}) {
  GlobalBroadcast::dispatchEvent(QELEvent(type, std::move(data)));
}
