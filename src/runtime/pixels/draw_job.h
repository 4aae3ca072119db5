#pragma once
// Draws single items of a list with the CPU. Used by render() and Canvas.
#include <optional>

#include "runtime/pixels/pixel_runs.h"

// An item prepared for drawing: the device pixels that it touches, and the position in the picture for each of them.
// Positions in the picture have 16 bits of fraction.
struct DrawJob {
  const Pixels* from;
  ClipRect area;
  int x0, y0;                        // a device pixel, to which the following values refer
  int64_t u0, v0;                    // the position in the picture at the middle of that pixel
  int32_t ux, vx;                    // the step in the picture per device pixel to the right
  int32_t uy, vy;                    // the step in the picture per device pixel down
  int64_t left, top, right, bottom;  // the part of the picture to draw; not set if `upright`
  enum Kind : uint8_t { FILL, COPY, NEAREST, SMOOTH } kind;
  bool upright;
  Blend blend;
  Tone tone;

  void draw(const ClipRect& within, Pixels& target) const;
};

// Returns nothing if no pixel of `whole`, the area of the target, is touched.
std::optional<DrawJob> prepareJob(DrawItem item, const ClipRect& whole);

// A frame is divided into bands. Each is drawn from back to front by one thread. There are more bands than threads,
// because some take longer than others.
constexpr int BAND_HEIGHT = 24;  // device pixels

struct DrawJobs {
  std::vector<DrawJob> jobs;
  std::vector<std::vector<const DrawJob*>> bands;  // the jobs that touch each band

  void sort(int height);      // fills `bands` for a target of this height
  static DrawJobs& shared();  // used for every frame, so that its memory is allocated only once
};
