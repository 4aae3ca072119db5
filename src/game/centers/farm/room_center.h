#pragma once
// The ranch rooms.
#include "runtime/value.h"

class RoomVo;

class RoomCenter : public Singleton {
 public:
  static Ref<RoomCenter> getIns();
  static Ref<RoomVo> getRoomByRoomData(const Value& row);
};
