#pragma once
// Linear and radial gradients of SVG.
#include <functional>

#include "workshop/svg/style.h"

using SvgFind = std::function<pugi::xml_node(pugi::xml_node from, std::string_view reference)>;

// Converts a gradient to a paint for a shape with this box. `color` is the value of currentColor.
Paint readGradient(pugi::xml_node gradient, const SvgFind& find, const Rect& box, uint32_t color, double opacity);
