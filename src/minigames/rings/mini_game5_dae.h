#pragma once
// A goose that waddles from place to place on the meadow, rests, and now and then breaks into a run.
#include <optional>

#include "framework/display/vu_sprite.h"
#include "framework/drivers/cooldowner.h"

class Tween;

class MiniGame5_Dae : public VuSprite {
 public:
  static constexpr int GOLDEN = 3;  // the quickest kind
  MiniGame5_Dae(int type, Rect rec);
  const int type;     // 1 to 3
  double addSpd = 0;  // of a sprint or a scare; it wears off

  int score() const;
  void step();
  void beCatch();  // it is gone a second later
  void stop();

 protected:
  void created() override;

 private:
  void walk();
  void sprint();
  Rect rec_;
  Cooldowner idleCd_;
  std::optional<Point> targetPoint_;  // none while it rests
  Ref<VuSprite> body_, fla_;
  Ref<Tween> movet_;
};
