/*
 * Answers questions about a room by searching the lists of Master. The room stores neither its
 * position nor its inhabitants, so each call searches again and reflects the current state.
 */
#include "game/model/room_vo.h"

#include <algorithm>

#include "framework/frames/ff.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"

const RoomRow& RoomVo::table() const { return Table::room_info[type]; }

int RoomVo::position() const {
  auto& rooms = Master->rooms;
  // Compares the objects themselves, so another RoomVo with the same id isn't found.
  auto at = std::find_if(rooms.begin(), rooms.end(), [&](const Ref<RoomVo>& room) { return room.get() == this; });
  return at == rooms.end() ? -1 : int(at - rooms.begin());
}

std::vector<Ref<MonsterVo>> RoomVo::getMonsterVoArr() const {
  return only(Master->monsters, [&](auto& mon) { return mon->roomId == id; });
}

bool RoomVo::hasMon(int64_t mid) const {
  auto mon = Master->monster(mid);
  return mon && mon->roomId == id;
}

Ref<Node> RoomVo::getGroundUI() const { return FF::getMC("ui.GroundUI" + std::to_string(type)); }
