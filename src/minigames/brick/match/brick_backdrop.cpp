/*
 * Scales the drawing about the centre of the stage until it covers the screen in both directions,
 * but never below its own size. Without a picture, the result is an empty container.
 */
#include "minigames/brick/match/brick_backdrop.h"

#include "framework/display/stage_driver.h"
#include "framework/frames/ff.h"
#include "runtime/display/clip.h"

Ref<Node> brickBackdrop(const std::string& art) {
  constexpr Point DRAWN{860, 1396};
  auto picture = FF::getMC(art);
  if (!picture) return make<Container>();
  double scale = std::max({1.0, StageDriver::fixStageWidth() / DRAWN.x, StageDriver::fixStageHeight() / DRAWN.y});
  picture->scaleX = picture->scaleY = scale;
  picture->x = StageDriver::stageWidth() * (1 - scale) / 2;
  picture->y = StageDriver::stageHeight() * (1 - scale) / 2;
  return picture;
}
