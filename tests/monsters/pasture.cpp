/*
 * Prepares what all tests of monsters share: resources and tables, loaded once for the whole
 * program, and a new keeper for each test. It also makes monsters and their views on request.
 */
#include "monsters/pasture.h"

#include "game/centers/session/game.h"
#include "game/tables/table.h"
#include "ui/resources/loader_center.h"
#include "ui/resources/start_resources.h"

Pasture::Pasture() {
  static bool loaded = false;
  // Marked before loading, so that a failed load isn't repeated by every test.
  if (!std::exchange(loaded, true)) {
    auto done = make<Calls>();
    startResources();
    LoaderCenter::getIns()->loadTeam("secondload", on<&Calls::call>(done.get()));
    for (int i = 0; i < 600 && done->count == 0; ++i) Loop::step();
    EXPECT_TRUE(Table::startUp());
  }
  Game::master = make<MasterVo>();
}

Pasture::~Pasture() { Game::master = nullptr; }

Ref<MonsterVo> Pasture::monster(int mode, int type) {
  auto mon = Master->monsters.emplace_back(make<MonsterVo>(type));
  // The number of monsters so far, so ids begin at 1 and 0 stays free for "no monster".
  mon->id = int64_t(Master->monsters.size());
  mon->mode = mode;
  mon->level = 1;
  return mon;
}

Ref<MonView> Pasture::standing(double x, double scale) {
  auto view = make<MonView>();
  view->vo = monster();
  view->x = x;
  view->container->setScale(view->oscale = scale);
  view->buildView();
  stage->addChild(view);
  return view;
}

void Calls::call() {
  ++count;
  afterMs = Loop::exactMs() - made_;
}
