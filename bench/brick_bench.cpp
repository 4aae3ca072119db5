// A frame of the brick game on a tall phone. A simulated expert plays against the first boss, with a hero that has too
// many hit points to lose.
#include "bench/bench.h"
#include "gallery/scenes.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_master_vo.h"
#include "runtime/time/loop.h"

BENCH(brick_frame) {
  startOnTallPhone();
  openScene("minigame 6");
  Loop::stepFor(1000);
  BrickDataCenter::master().heroData[1].levels[BRICK_HP] = 9;
  return [frame = 0]() mutable {
    if (frame++ % (40 * Loop::FRAME_RATE) == 0) {  // starts the match again before it is won
      openScene("brick_match 12");
      openScene("brick_expert");
    }
    Loop::step();
    showFrame();
  };
}
