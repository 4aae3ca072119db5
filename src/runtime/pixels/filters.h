#pragma once
// Filters on pixels: glows, blurs, shadows and colour matrices.
#include "runtime/display/filter.h"
#include "runtime/pixels/bitmap.h"

// How far, in pixels, a filter reaches beyond what it is applied to. `scale`: device pixels a design pixel.
int reach(const Filter& filter, Point scale);
// The picture needs that much clear space around it.
void apply(const Filter& filter, Pixels& to, Point scale);
