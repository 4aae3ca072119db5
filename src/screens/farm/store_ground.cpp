/*
 * Keeps one view for each monster of a room that isn't out with an explore team. Changes reach
 * autoCheckMon() through checkSoon(), which ignores them off the stage; resume() catches up with
 * what was missed.
 */
#include "screens/farm/store_ground.h"

#include "framework/drivers/oncer.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/room_vo.h"
#include "game/tables/home_rows.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/store_ground_mon.h"
#include "runtime/core/lists.h"

StoreGround::StoreGround(const Ref<RoomVo>& room) : room(room), curRoomType(room->type) {}

void StoreGround::created() {
  FarmGround::created();
  auto &view = room->view(), &area = view["area"];
  if (view.none())
    lay(room->getGroundUI());
  else
    lay(view["bgimg"].text(), {area["x"].num(), area["y"].num(), area["w"].num(), area["h"].num()});
  for (auto change : {QELEvent::MONSTER_CHANGE_ROOM, QELEvent::MONSTER_REMOVE, QELEvent::MONSTER_NUM_CHANGE})
    change.subscribe(on<&StoreGround::checkSoon>(this));
}

void StoreGround::resume() {
  autoCheckMon();
  FarmGround::resume();
}

void StoreGround::checkSoon() {
  // Runs only once if several monsters come or go at the same time.
  if (inStage()) Oncer::lastRun(on<&StoreGround::autoCheckMon>(this));
}

void StoreGround::autoCheckMon() {
  auto atHome = only(room->getMonsterVoArr(), [](auto& mon) { return !mon->inExploreTeam; });
  // Loops over a copy, because removeMonster() changes the list. With views of A and B, and B and
  // C at home, A is removed, B is updated and erased from atHome, and C is left for the last loop.
  for (auto& view : std::vector(groundArea->monsters))
    if (std::erase(atHome, view->vo))
      static_cast<StoreGroundMon&>(*view).updateInfo();
    else
      groundArea->removeMonster(view);
  for (auto& mon : atHome) groundArea->addStoreMonsterByVo(mon);
}
