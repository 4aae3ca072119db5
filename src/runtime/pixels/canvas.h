#pragma once
#include "runtime/pixels/draw_list.h"

// A picture on a black ground that is drawn for every frame, such as the one on the screen. Only the parts that have
// changed since the last frame are drawn. If nothing has changed, the same pixels are returned with the same stamp.
class Canvas {
 public:
  const Ref<Pixels>& draw(const DrawList& list, int width, int height);
  const Ref<Pixels>& stretched(int width, int height);  // the last frame, scaled to this size

 private:
  Ref<Pixels> pixels_, stretched_;
  std::vector<uint64_t> tiles_;    // for each tile of the picture, a hash of what the tile shows
  std::vector<ClipRect> changed_;  // areas that the last call of draw() has changed
};
