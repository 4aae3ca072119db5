// A crowded meadow that moves under a finger, on a tall phone.
#include "bench/bench.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/ff.h"
#include "gallery/gallery.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "monsters/farm/ground_area.h"
#include "runtime/clip.h"
#include "runtime/loop.h"
#include "runtime/stage.h"
#include "ui/resources/start_resources.h"

namespace {
constexpr int CROWD = 60;

void startTallPhone() {
  MobiTools::platformsString = Platform::ANDORID;
  Stage::getIns()->windowSize(1080, 2340);
  startResources();
  startWithTables({});
  Loop::stepFor(3000);
}

Ref<MonsterVo> grown(int i) {
  auto mon = make<MonsterVo>(Table::monster_infoArr[size_t(i) % Table::monster_infoArr.size()]->type);
  mon->id = i + 1;
  mon->mode = 2;
  mon->level = 1;
  return mon;
}

BenchScene::Frame swaying(const Ref<Node>& ground) {
  return [ground, frame = 0]() mutable {
    ground->x = -150 + 140 * std::sin(++frame / 30.0);
    Loop::step();
    Stage::getIns()->picture();
  };
}
}  // namespace

BENCH(farm60) {
  startTallPhone();
  auto ground = make<VuSprite>();
  auto area = make<GroundArea>(Rect{40, 640, 880, 340});
  ground->addChild(FF::getMC("ui.GroundUI1001"));
  ground->addChild(area);
  StageLocator::setfullWithNoFix(ground);
  AppLayer::app()->LAYER_MAIN->addChild(ground);
  for (int i = 0; i < CROWD; ++i) area->addMonsterByVo(grown(i));
  area->resume();
  return swaying(ground);
}
