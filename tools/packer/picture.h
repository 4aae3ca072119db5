#pragma once
// What a node shows inside a box, as the bytes of a picture file that is sharp on fine screens.
#include "runtime/display/node.h"

std::string pictureOf(const Ref<Node>& node, const Rect& box);
