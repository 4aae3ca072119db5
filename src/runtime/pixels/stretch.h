#pragma once
#include "runtime/pixels/draw_list.h"

// Scales a picture to the size of `to`, smoothly and in parallel. Only the parts of `to` that show the `changed` areas
// of `from` are written.
void stretch(const Pixels& from, const std::vector<ClipRect>& changed, Pixels& to);
