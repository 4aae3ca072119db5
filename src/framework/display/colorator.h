#pragma once
// Ready colour transforms for touch highlights and shades, and copies of text formats.
#include "runtime/text/text_field.h"

class Colorator {
 public:
  static ColourTransform createColorTrans(uint32_t color, double alpha);  // adds that share of the colour
  static ColourTransform createDarkTrans(double alpha);
  static inline const ColourTransform emptyColorTrans{};
  // Size, colour, leading, letter spacing, font and alignment; the rest stays unset.
  static TextFormat cloneTextFormat(const TextFormat& target);
};
