// Sixty monsters on a scrolling ground, on a tall phone: first alone, then with the whole ranch screen.
#include "bench/bench.h"
#include "framework/display/app_layer.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/model/room_vo.h"
#include "monsters/farm/ground_area.h"
#include "runtime/time/loop.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground.h"
#include "screens/farm/store_ground_panel.h"

namespace {
// Both scenes log in the crowded keeper and pass a ground to swaying(), which lets the loop settle
// and then measures frames while the ground slides sideways. farm60 adds the monsters to the
// ground directly, ranch60 moves them into the first room and opens the panel. Master->monsters
// must hold at least CROWD entries.
constexpr size_t CROWD = 60;

BenchScene::Frame swaying(const Ref<Node>& ground) {
  Loop::stepFor(3000);
  return [ground, frame = 0]() mutable {
    // x swings between -290 and -10. A full swing takes about 188 frames (2π × 30).
    ground->x = -150 + 140 * std::sin(++frame / 30.0);
    Loop::step();
    showFrame();
  };
}
}  // namespace

BENCH(farm60) {
  startOnTallPhone("crowded");
  auto ground = StoreGroundPanel::ground();
  AppLayer::app()->LAYER_MAIN->addChild(ground);
  for (size_t i = 0; i < CROWD; ++i) ground->groundArea->addMonsterByVo(Master->monsters[i]);
  ground->groundArea->resume();
  return swaying(ground);
}

BENCH(ranch60) {
  startOnTallPhone("crowded");
  for (size_t i = 0; i < CROWD; ++i) Master->monsters[i]->roomId = Master->rooms[0]->id;
  FarmGrounds::getIns()->firstIn = false;
  StoreGroundPanel::getIns()->popIn();
  return swaying(StoreGroundPanel::ground());
}
