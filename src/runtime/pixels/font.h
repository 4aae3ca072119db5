#pragma once
// The game's one font, inside the runtime; the packer asks it, too, which characters it has. It measures them,
// independent of any scale, and gives their pictures at the size asked for. FreeType is seen nowhere else.
#include "runtime/pixels/bitmap.h"

// How much of each pixel a character covers, from its origin on the baseline.
struct GlyphPicture {
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<uint8_t> cover;
};

struct GlyphStyle {
  char32_t character;
  float width, height;  // of an em, in device pixels
  bool bold;
  float edge;       // 0: the letter; else the stroke around it, that thick in ems
  uint8_t quarter;  // quarters of a pixel that it lies to the right
  bool operator==(const GlyphStyle&) const = default;
};

namespace Font {
// All in ems: multiplied by a size they give its pixels.
double ascent();
double descent();
double advance(char32_t character, bool bold);

bool has(char32_t character);  // others show as boxes

// Kept, so that it costs something only once. Valid until the next call.
const GlyphPicture& picture(const GlyphStyle& style);
void forgetPictures();

// Lays a covered area in one colour over the pixels.
void stamp(Pixels& target, const GlyphPicture& glyph, int x, int baseline, uint32_t rgb);
}  // namespace Font
