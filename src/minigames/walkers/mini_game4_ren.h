#pragma once
// A walker on the way to a bath: down to the junction, and from there to the side that it is sent.
#include <optional>

#include "framework/display/vu_sprite.h"

class BitMovieClip;

class MiniGame4Ren : public VuSprite {
 public:
  enum Side { RIGHT, LEFT };
  MiniGame4Ren(Side sex, double speed) : sex(sex), speed(speed) {}
  const Side sex;             // where it belongs: the blue ones left, the red ones right
  const double speed;         // px a frame
  std::optional<Side> final;  // where it went; none before the junction

  bool step(Side junction);  // true: it has arrived at an exit
  void showOut();
  void gameover();  // it stands still

 protected:
  void created() override;

 private:
  Ref<BitMovieClip> image_;
  Point target_;
};
