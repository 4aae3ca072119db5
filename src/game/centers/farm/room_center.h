#pragma once
// The rooms of the ranch: buying and rebuilding them. The screens check level and balance first.
#include "game/centers/keeper_center.h"
#include "game/model/cost_vo.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RoomVo;

class RoomCenter : public KeeperCenter {
 public:
  static Ref<RoomCenter> getIns();
  static Ref<RoomVo> getRoomByRoomData(const Value& row);
  Ref<RoomVo> addRoom(const Ref<RoomVo>& room);
  Ref<RoomVo> getRoomById(int id) const;              // null if there is no such room
  Ref<RoomVo> getRoomByPosition(int position) const;  // counts from 0; null if there is no such room
  // The room `offset` positions further, at most the first or the last room.
  Ref<RoomVo> getRoomWithPosition(const Ref<RoomVo>& room, int offset) const;

  void buyRoom(const Callback<>& done = {}, const Refused& refused = {});
  void buyKeRoom(const Callback<>& done = {}, const Refused& refused = {});
  // `type` is the new type, a key of room_info.
  void editRoom(const Ref<RoomVo>& room, int type, bool useVoucher, const Callback<>& done = {},
                const Refused& refused = {});

 private:
  void bought(Currency currency, const Callback<>& done, const Value& row);
  void edited(const Ref<RoomVo>& room, int type, bool useVoucher, const Callback<>& done);
};
