#pragma once
// A walker on the way to one of two baths. It walks down to the junction, and from there to the side that is chosen.
#include <optional>

#include "framework/display/vu_sprite.h"

class BitMovieClip;

class MiniGame4Ren : public VuSprite {
 public:
  enum Side { RIGHT, LEFT };
  MiniGame4Ren(Side sex, double speed) : sex(sex), speed(speed) {}
  const Side sex;             // the correct side: left for blue walkers, right for red ones
  const double speed;         // px per frame
  std::optional<Side> final;  // the side to which it was sent; empty before the junction

  bool step(Side junction);  // returns true when the walker has arrived at a bath
  void showOut();
  void gameover();  // stops the walker

 protected:
  void created() override;

 private:
  Ref<BitMovieClip> image_;
  Point target_;
};
