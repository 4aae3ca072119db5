#pragma once
// Creates colour transforms for highlights and shades, and copies text formats.
#include "runtime/text/text_field.h"

class Colorator {
 public:
  static ColourTransform createColorTrans(uint32_t color, double alpha);  // adds the colour, multiplied by `alpha`
  static ColourTransform createDarkTrans(double alpha);
  static inline const ColourTransform emptyColorTrans{};
  // Copies size, colour, leading, letter spacing, font and alignment. The other parts stay unset.
  static TextFormat cloneTextFormat(const TextFormat& target);
};
