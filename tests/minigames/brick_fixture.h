#pragma once
// Base of tests of the brick game: a keeper with the game's tables loaded, and matches that are stepped by the test
// without being shown.
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/match/brick_controls.h"
#include "minigames/brick/match/brick_ground.h"
#include "runtime/time/inner_loop.h"
#include "support/session.h"
#include "ui/sound/sound_center.h"

class BrickFixture : public ScreenSession {
 protected:
  BrickFixture() {
    // Turns sounds off. They would never end, because these tests don't run the program's own frames.
    SoundCenter::getIns()->setEffectEnable(false);
    BrickDataCenter::getInstance()->loadBrickGame(done(), refused());
    Tour::wait(200);
    EXPECT_EQ(outcome(), "done");
  }

  static BrickMasterVo& save() { return BrickDataCenter::master(); }

  void begin(int stage, int hero = 1, uint64_t seed = 1) {
    if (ground) ground->dispose();
    ground = make<BrickGround>(make<BrickStage>(stage), make<BrickHeroVo>(hero), seed);
    ground->startGame2();
  }
  void step(int frames = 1) {
    while (frames-- > 0) ground->loop->step();
  }

  Ref<BrickGround> ground;
};
