#pragma once
// The rooms of the ranch; both answer with the room.
#include "game/net/net_requests.h"

class NetRoom : public NetService<NetRoom> {
 public:
  static constexpr const char *CREATE_ROOM_BY_MONEY = "roomService/roomCreateByMoney",
                              *CREATE_ROOM_BY_KE = "roomService/roomCreateByKe", *EDIT_ROOM = "roomService/roomUpgrade";

  void createRoom(int openType, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {  // 1: for gold
    post(openType == 1 ? CREATE_ROOM_BY_MONEY : CREATE_ROOM_BY_KE, {}, give(onComplete, "room"), onFail);
  }
  void editRoom(int roomId, int targetTypeId, bool useVoucher, const Callback<const Value&>& onComplete,
                const OnFail& onFail = {}) {
    post(EDIT_ROOM, {{"roomId", roomId}, {"targetTypeId", targetTypeId}, {"useVoucher", useVoucher}},
         give(onComplete, "room"), onFail);
  }
};
