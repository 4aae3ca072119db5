#pragma once
// Requests to buy and rebuild rooms of the ranch. Both call `done` with the room.
#include "game/model/room_vo.h"
#include "game/net/net_service.h"

class NetRoom : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetRoom>(); }

  void createRoom(int openType, const Reply& done, const Refused& refused = {}) {
    request(openType == RoomOpenType::MONEY ? "roomService/roomCreateByMoney" : "roomService/roomCreateByKe", {}, done,
            refused, {"room"});
  }
  void editRoom(int roomId, int targetTypeId, bool useVoucher, const Reply& done, const Refused& refused = {}) {
    request("roomService/roomUpgrade", {{"roomId", roomId}, {"targetTypeId", targetTypeId}, {"useVoucher", useVoucher}},
            done, refused, {"room"});
  }
};
