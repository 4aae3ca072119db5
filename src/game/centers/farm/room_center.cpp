#include "game/centers/farm/room_center.h"

#include "game/model/room_vo.h"

Ref<RoomCenter> RoomCenter::getIns() { return getInstanceOrCreate<RoomCenter>(); }

Ref<RoomVo> RoomCenter::getRoomByRoomData(const Value& row) {
  auto room = make<RoomVo>();
  room->id = row["id"].whole();
  room->type = row["typeId"].whole();
  room->openType = row["openType"].whole();
  return room;
}
