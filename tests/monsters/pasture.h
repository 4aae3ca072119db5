#pragma once
// The packed tables and pictures, a keeper without a server, and monsters to look at.
#include "game/model/monster_vo.h"
#include "monsters/mon_view.h"
#include "support/screen.h"

class Pasture : public Screen {
 protected:
  static constexpr int WALKER = 1001020;
  Pasture();
  ~Pasture() override;
  static Ref<MonsterVo> monster(int mode = 2, int type = WALKER);  // the keeper's
  Ref<MonView> standing(double x = 0, double scale = 0.55);        // built, on the stage
};

// Counts its calls, and notes when the last one came.
struct Calls : Object {
  void call();
  int count = 0;
  double afterMs = -1;

 private:
  double made_ = Loop::exactMs();
};
