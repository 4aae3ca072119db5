#pragma once
// The game's only font. Used by the runtime, and by the packer to check which characters exist. It measures characters
// independently of any scale, and draws them in the requested size. No other code uses FreeType.
#include "runtime/pixels/bitmap.h"

// How much a character covers of each pixel. `left` and `top` are measured from its origin on the baseline.
struct GlyphPicture {
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<uint8_t> cover;
};

struct GlyphStyle {
  char32_t character;
  float width, height;  // size of an em, in device pixels
  bool bold;
  float edge;       // 0: draws the letter; otherwise the stroke around it, with this thickness in ems
  uint8_t quarter;  // how far the glyph is shifted right, in quarters of a pixel
  bool operator==(const GlyphStyle&) const = default;
};

namespace Font {
// These return values in ems: multiply them by the font size to get pixels.
double ascent();
double descent();
double advance(char32_t character, bool bold);

bool has(char32_t character);  // true if the font has this character; other characters are shown as boxes

// Returns a cached picture. The reference is valid until the next call.
const GlyphPicture& picture(const GlyphStyle& style);
void forgetPictures();

// Called when the font file has changed. Text fields compare version() to draw their text again.
void reread();
int version();

// Draws a glyph in one colour over the pixels.
void stamp(Pixels& target, const GlyphPicture& glyph, int x, int baseline, uint32_t rgb);
}  // namespace Font
