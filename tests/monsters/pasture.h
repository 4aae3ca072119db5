#pragma once
// Base of tests of monsters: the packed tables and pictures, a keeper without a server, and monsters on the stage.
#include "game/model/monster_vo.h"
#include "monsters/mon_view.h"
#include "support/screen.h"

class Pasture : public Screen {
 protected:
  static constexpr int WALKER = 1001020;
  Pasture();
  ~Pasture() override;
  static Ref<MonsterVo> monster(int mode = 2, int type = WALKER);  // adds a monster to the keeper's
  Ref<MonView> standing(double x = 0, double scale = 0.55);        // adds a monster's view to the stage
};

// Counts its calls, and records the time of the last one.
struct Calls : Object {
  void call();
  int count = 0;
  double afterMs = -1;

 private:
  double made_ = Loop::exactMs();
};
