#pragma once
#include "runtime/pixels/draw_list.h"

// Blends the items onto the target with the CPU. The target isn't cleared first. Pictures that are neither turned nor
// scaled are copied pixel by pixel, at the nearest whole position. No pixel depends on the clip, on the target's size
// or on the number of threads.
void render(const DrawList& list, Pixels& target);
