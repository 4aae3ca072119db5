#pragma once
// Draws the part of a node inside the box. Returns the bytes of a picture file with enough pixels for sharp displays.
#include "runtime/display/node.h"

std::string pictureOf(const Ref<Node>& node, const Rect& box);
