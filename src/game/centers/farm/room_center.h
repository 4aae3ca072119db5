#pragma once
// The ranch rooms: buying and rebuilding them. The screens look at level and balance first.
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
  Ref<RoomVo> getRoomById(int id) const;                                       // null when there is none
  Ref<RoomVo> getRoomByPosition(int position) const;                           // from 0; the same
  Ref<RoomVo> getRoomWithPosition(const Ref<RoomVo>& room, int offset) const;  // stops at both ends

  void buyRoom(const Callback<>& done = {}, const Refused& refused = {});
  void buyKeRoom(const Callback<>& done = {}, const Refused& refused = {});
  // `type`: what it becomes, by room_info.
  void editRoom(const Ref<RoomVo>& room, int type, bool useVoucher, const Callback<>& done = {},
                const Refused& refused = {});

 private:
  void bought(Currency currency, const Callback<>& done, const Value& row);
  void edited(const Ref<RoomVo>& room, int type, bool useVoucher, const Callback<>& done);
};
