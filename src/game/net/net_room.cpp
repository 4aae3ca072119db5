#include "game/net/net_room.h"

#include "game/model/room_vo.h"

void NetRoom::createRoom(int openType, const Callback<const Value&>& done, const Refused& refused) {
  ask(openType == RoomOpenType::MONEY ? "roomService/roomCreateByMoney" : "roomService/roomCreateByKe", {}, done,
      refused, {"room"});
}

void NetRoom::editRoom(int roomId, int targetTypeId, bool useVoucher, const Callback<const Value&>& done,
                       const Refused& refused) {
  ask("roomService/roomUpgrade", {{"roomId", roomId}, {"targetTypeId", targetTypeId}, {"useVoucher", useVoucher}}, done,
      refused, {"room"});
}
