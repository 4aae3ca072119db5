/*
 * Turns colours and strengths into additive colour offsets, and copies text formats without bold
 * and link.
 */
#include "framework/display/colorator.h"

ColourTransform Colorator::createColorTrans(uint32_t color, double alpha) {
  // 0xFF8000 with alpha 0.5 gives red 127, green 64 and blue 0.
  auto part = [&](int shift) { return float(std::trunc(double(color >> shift & 255) * alpha)); };
  ColourTransform c;
  c.rOff = part(16);
  c.gOff = part(8);
  c.bOff = part(0);
  return c;
}

ColourTransform Colorator::createDarkTrans(double alpha) {
  ColourTransform c;
  // 0.5 takes 128 from each channel.
  c.rOff = c.gOff = c.bOff = float(std::trunc(-alpha * 256));
  return c;
}

TextFormat Colorator::cloneTextFormat(const TextFormat& target) {
  TextFormat copy = target;
  copy.bold.reset();
  copy.url.reset();
  return copy;
}
