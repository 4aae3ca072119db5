#pragma once
// A backdrop of the brick game. Its drawing reaches beyond the stage; it is enlarged where a screen reaches further.
#include "runtime/node.h"

Ref<Node> brickBackdrop(const std::string& art);
