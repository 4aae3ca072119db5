#pragma once
// A goose that walks from place to place on the meadow, rests, and sometimes sprints.
#include <optional>

#include "framework/display/vu_sprite.h"
#include "framework/drivers/cooldowner.h"

class Tween;

class MiniGame5_Dae : public VuSprite {
 public:
  static constexpr int GOLDEN = 3;  // type of the golden goose, which is the fastest
  MiniGame5_Dae(int type, Rect rec);
  const int type;     // kind of goose, 1 to 3
  double addSpd = 0;  // additional speed after a sprint or a fright; decreases with every step

  int score() const;
  void step();
  void beCatch();  // called when a ring catches the goose, which disappears a second later
  void stop();

 protected:
  void created() override;

 private:
  void walk();
  void sprint();
  Rect rec_;
  Cooldowner idleCd_;
  std::optional<Point> targetPoint_;  // empty while the goose rests
  Ref<VuSprite> body_, fla_;
  Ref<Tween> movet_;
};
