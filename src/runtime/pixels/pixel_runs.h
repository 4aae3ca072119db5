#pragma once
// The renderer's operations on a run of pixels in one row: fetch them from a picture, change their colour, blend them.
// Four pixels are processed at a time with the compiler's own vector types, so that phones get the same code and the
// same pixels.
#include "runtime/pixels/draw_list.h"

// A colour transform prepared for premultiplied pixels.
struct Tone {
  explicit Tone(const ColourTransform& t = {});
  enum Kind : uint8_t {
    PLAIN,     // no change
    FADED,     // only multipliers up to 1
    COLOURED,  // multipliers and offsets, but alpha doesn't grow
    ODD        // alpha may grow, so the colour must be adjusted to the new alpha
  } kind = PLAIN;
  float mul[3], off[3];  // blue, green, red; the offsets are for alpha 1
  float alpha, alphaOff;
  uint32_t fadeBlueRed, fadeGreenAlpha;  // multipliers for two channels each, in 1/256
};

// The positions in the picture of a run of pixels: the first position and the step per pixel, with 16 bits of fraction.
struct Walk {
  int32_t u, v, du, dv;
};

// Blends `count` pixels onto `to`.
void blendRow(uint32_t* to, const uint32_t* from, int count, const Tone& tone, Blend blend);
void fillRow(uint32_t* to, uint32_t colour, int count, Blend blend);

// Fetches the pixel at each position. All positions must be inside the picture.
void fetchNearest(uint32_t* out, const Pixels& from, Walk at, int count);
// Mixes the four pixels around each position. Outside the picture, everything is transparent if `clearAround` is true;
// otherwise the pixels at its edge are repeated.
void fetchSmooth(uint32_t* out, const Pixels& from, Walk at, int count, bool clearAround);
