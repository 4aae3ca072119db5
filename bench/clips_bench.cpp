// Clips whose frames are cached as bitmaps.
#include "bench/bench.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "runtime/display/stage.h"
#include "runtime/time/loop.h"
#include "workshop/svg/svg_reader.h"

// Spreads 2,000 small clips over a grid on the stage, then measures one step of the loop and the
// drawing of them all.
BENCH(clips2000) {
  loadArtFolder("clips", "content/art/clips");
  for (int i = 0; i < 2000; ++i) {
    auto clip = FF::getBMC("mov.hit1");
    // Clip 57 lands in column 7 of row 1, at x 114 and y 57.
    clip->x = 30 + i % 50 * 12;
    clip->y = 30 + i / 50 * 27;
    clip->setScale(0.3);
    clip->gotoAndPlay(1 + i % clip->totalFrames());
    Stage::getIns()->addChild(clip);
  }
  return [] { Loop::step(), showFrame(); };
}
