#pragma once
// A backdrop of the brick game. Its drawing reaches beyond the stage; it is enlarged where a screen reaches further.
#include "runtime/display/node.h"

Ref<Node> brickBackdrop(const std::string& art);
