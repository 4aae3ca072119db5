// The one part of Alert that plays art: apart, so that who only says something doesn't link the frame cache.
#include "framework/bit_movie_clip.h"
#include "framework/director.h"
#include "framework/ff.h"
#include "ui/alert.h"

Ref<BitMovieClip> Alert::showOnceBMC(const std::string& mc, double x, double y, int fps) {
  auto clip = FF::getBMC(mc, fps);
  clip->moveTo(x, y);
  Director::playOnce(clip);
  return clip;
}
