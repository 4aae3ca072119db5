#pragma once
// Filters on pixels: glows, blurs, shadows and colour matrices.
#include "runtime/display/filter.h"
#include "runtime/pixels/bitmap.h"

// Returns how far a filter extends beyond its content, in pixels. `scale`: device pixels per design pixel.
int reach(const Filter& filter, Point scale);
// Applies a filter to a picture, which must have reach() transparent pixels on each side of its content.
void apply(const Filter& filter, Pixels& to, Point scale);
