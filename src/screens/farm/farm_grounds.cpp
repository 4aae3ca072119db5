#include "screens/farm/farm_grounds.h"

#include "game/centers/farm/room_center.h"
#include "game/centers/session/game.h"
#include "game/model/room_vo.h"
#include "game/tables/table.h"
#include "screens/farm/stack_ground.h"
#include "screens/farm/store_ground.h"
#include "ui/io/saver.h"

static std::string saveName() { return std::to_string(Master->id) + "curRoom"; }

// The ranch of a keeper without rooms, from where the player can buy the first room.
static Ref<RoomVo> emptyLand() {
  auto land = make<RoomVo>();
  land->id = -1;  // no monster has this room id
  if (!Table::room_info.empty()) land->type = Value(Table::room_info.begin()->first).whole();
  return land;
}

// Disposes the grounds explicitly, so that their monsters receive no more events. The monsters may exist a little
// longer than the grounds, because other objects, such as a menu, still refer to them.
FarmGrounds::~FarmGrounds() {
  for (auto& [id, ground] : groundLib_)
    if (ground) ground->dispose();
  if (hatchery_) hatchery_->dispose();
}

Ref<RoomVo> FarmGrounds::cur() {
  auto rooms = RoomCenter::getIns();
  if (cur_ && (cur_->position() >= 0 || Master->rooms.empty())) return cur_;
  cur_ = rooms->getRoomByPosition(Saver::getAuto(saveName()).whole());
  if (!cur_) cur_ = rooms->getRoomByPosition(0);
  if (!cur_) cur_ = emptyLand();
  return cur_;
}

void FarmGrounds::cur(const Ref<RoomVo>& room) {
  if (std::exchange(cur_, room) != room) Saver::saveAuto(saveName(), room->position());
}

Ref<StoreGround> FarmGrounds::ranch() {
  auto& ground = groundLib_[cur()->id];
  if (ground && ground->curRoomType != cur_->type) std::exchange(ground, nullptr)->dispose();
  if (!ground) ground = make<StoreGround>(cur_);
  return ground;
}

Ref<StackGround> FarmGrounds::hatchery() {
  if (!hatchery_) hatchery_ = make<StackGround>();
  return hatchery_;
}
