#pragma once
// What the renderer does to a run of pixels of one row: fetch them from a picture, change their colour, blend them.
// Four pixels at a time in vectors of the compiler, so that phones get the same code and the same pixels.
#include "runtime/pixels/draw_list.h"

// A colour transform made ready for premultiplied pixels.
struct Tone {
  explicit Tone(const ColourTransform& t = {});
  enum Kind : uint8_t {
    PLAIN,     // nothing changes
    FADED,     // multipliers up to 1 and nothing else
    COLOURED,  // multipliers and offsets, alpha at most multiplied by 1
    ODD        // alpha grows, so the colour must be taken apart
  } kind = PLAIN;
  float mul[3], off[3];  // blue, green, red; the offset for alpha 1
  float alpha, alphaOff;
  uint32_t fadeBlueRed, fadeGreenAlpha;  // in 256ths, two to a word
};

// Where the pixels of a run lie in the picture: 16 bits of fraction, one step a pixel.
struct Walk {
  int32_t u, v, du, dv;
};

// Blends `count` pixels onto `to`.
void blendRow(uint32_t* to, const uint32_t* from, int count, const Tone& tone, Blend blend);
void fillRow(uint32_t* to, uint32_t colour, int count, Blend blend);

// The pixel under each place. All places lie inside the picture.
void fetchNearest(uint32_t* out, const Pixels& from, Walk at, int count);
// Mixed from the four around each place. Beyond the picture its edge goes on for ever, or all is clear.
void fetchSmooth(uint32_t* out, const Pixels& from, Walk at, int count, bool clearAround);
