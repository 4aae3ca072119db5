/*
 * Finds rooms in Master->rooms and carries out purchases and rebuilding. Each request binds what
 * its callback needs, such as the currency or the new type; the callback books the cost, announces
 * the change and then calls `done`. A position is an index into Master->rooms, so the order of
 * that list matters.
 */
#include "game/centers/farm/room_center.h"

#include <algorithm>

#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/cp.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_event.h"
#include "game/model/room_vo.h"
#include "game/net/net_room.h"
#include "game/rules/places.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Ref<RoomCenter> RoomCenter::getIns() { return getInstanceOrCreate<RoomCenter>(); }

Ref<RoomVo> RoomCenter::getRoomByRoomData(const Value& row) { return ofRow<RoomVo>(row); }

Ref<RoomVo> RoomCenter::addRoom(const Ref<RoomVo>& room) { return Master->rooms.emplace_back(room); }

Ref<RoomVo> RoomCenter::getRoomById(int id) const { return firstWith(Master->rooms, id, &RoomVo::id); }

Ref<RoomVo> RoomCenter::getRoomByPosition(int position) const {
  // The size is compared as a signed number, and the check for negative positions keeps them from
  // being used as an index.
  return position >= 0 && position < std::ssize(Master->rooms) ? Master->rooms[position] : nullptr;
}

Ref<RoomVo> RoomCenter::getRoomWithPosition(const Ref<RoomVo>& room, int offset) const {
  // With 5 rooms, position 4 and offset 3 give min(7, 4) = 4, and position 0 with offset -1 gives
  // max(0, -1) = 0. Without rooms the result is position 0, for which getRoomByPosition() returns
  // null.
  return getRoomByPosition(std::max(0, std::min(room->position() + offset, int(Master->rooms.size()) - 1)));
}

void RoomCenter::buyRoom(const Callback<>& done, const Refused& refused) {
  NetRoom::getIns()->createRoom(RoomOpenType::MONEY, on<&RoomCenter::bought>(this, Currency::MONEY, done), refused);
}

void RoomCenter::buyKeRoom(const Callback<>& done, const Refused& refused) {
  NetRoom::getIns()->createRoom(RoomOpenType::KE, on<&RoomCenter::bought>(this, Currency::KE, done), refused);
}

// The price is calculated when the reply arrives, not when the request is sent, because another purchase may have
// changed it in between.
void RoomCenter::bought(Currency currency, const Callback<>& done, const Value& row) {
  // Must come before the count and the list change, so that the price is worked out from the state
  // without the new room.
  BagCenter::getIns()->book(nextRoom(currency));
  // Adds 1 for a room bought with MONEY and 0 for one bought with KE.
  Master->history->countRoom += currency == Currency::MONEY;
  // The arguments are evaluated first, so the room is already in Master->rooms when listeners hear
  // of it.
  announce(QELEvent::ROOM_ADD, addRoom(getRoomByRoomData(row)));
  done();
}

void RoomCenter::editRoom(const Ref<RoomVo>& room, int type, bool useVoucher, const Callback<>& done,
                          const Refused& refused) {
  NetRoom::getIns()->editRoom(room->id, type, useVoucher, on<&RoomCenter::edited>(this, room, type, useVoucher, done),
                              refused);
}

void RoomCenter::edited(const Ref<RoomVo>& room, int type, bool useVoucher, const Callback<>& done) {
  constexpr int TOAST_MS = 3000;
  // Reads the room anew at each call. It is called once before the booking and once after it, so
  // that the message can show the room's old and new names.
  auto label = [&] { return CP::room(std::to_string(room->getPosition()) + ":" + room->autoName()); };
  auto before = label();
  BagCenter::getIns()->book(Rebuild{*room, Table::room_info[type], useVoucher}, false);
  TaskCenter::getIns()->activityLockStatus(GSub::TASK_STATUS_BUILD);
  Alert::showMsg(lang("改造 {0} 成为 {1}", before, label()), TOAST_MS);
  announce(QELEvent::ROOM_EDIT, room);
  done();
}
