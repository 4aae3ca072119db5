/*
 * Collects what a frame shows as items in device pixels. add() passes the whole picture to
 * addPart(), which skips parts outside the clip and may replace the picture by a smaller copy.
 * extent() and shift() work on the items collected so far.
 */
#include "runtime/pixels/draw_list.h"

void DrawList::add(const Pixels& pixels, const Matrix& place, const Pose& pose, bool smooth) {
  addPart(pixels, {0, 0, double(pixels.width), double(pixels.height)}, place, pose, smooth);
}

void DrawList::addPart(const Pixels& pixels, const Rect& part, const Matrix& place, const Pose& pose, bool smooth) {
  Matrix m = pose.matrix * place;
  Rect box = m * part;
  if (box.right() <= pose.clip.left || box.bottom() <= pose.clip.top || box.x >= pose.clip.right ||
      box.y >= pose.clip.bottom || pose.clip.empty())
    return;
  const Pixels* from = &pixels;
  double shrunk = 1;
  if (smooth) {
    // Smooth drawing mixes only four neighbouring pixels. For a picture that is drawn much smaller, this would skip the
    // others, so a smaller version of it is drawn.
    double squared = std::max(m.a * m.a + m.b * m.b, m.c * m.c + m.d * m.d);
    // With a scale of 0.2, the loop halves twice: 0.2 and 0.4 are at most a half, 0.8 isn't. The
    // quarter-size picture is then drawn at 0.8.
    for (; squared * shrunk * shrunk <= 0.25 && from->width > 1 && from->height > 1; shrunk *= 2) from = &from->half();
  }
  // Enlarging the matrix and shrinking the part by the same factor leaves the covered device
  // pixels as they were.
  float s = float(shrunk), by = 1 / s;
  items.push_back({from, from->stamp, float(m.a) * s, float(m.b) * s, float(m.c) * s, float(m.d) * s, float(m.tx),
                   float(m.ty), float(part.x) * by, float(part.y) * by, float(part.right()) * by,
                   float(part.bottom()) * by, pose.colour, pose.clip, pose.blend, smooth});
}

ClipRect DrawList::extent() const {
  // Inside out, so that the first visible item replaces it.
  ClipRect all{INT32_MAX, INT32_MAX, INT32_MIN, INT32_MIN};
  for (auto& i : items) {
    Rect box = Matrix{i.a, i.b, i.c, i.d, i.tx, i.ty} * Rect{i.left, i.top, i.right - i.left, i.bottom - i.top};
    ClipRect part = i.clip.cut(
        {int(std::floor(box.x)), int(std::floor(box.y)), int(std::ceil(box.right())), int(std::ceil(box.bottom()))});
    if (part.empty()) continue;
    all = {std::min(all.left, part.left), std::min(all.top, part.top), std::max(all.right, part.right),
           std::max(all.bottom, part.bottom)};
  }
  return all.empty() ? ClipRect{} : all;
}

void DrawList::shift(int x, int y) {
  for (auto& i : items) {
    i.tx += float(x), i.ty += float(y);
    // The clip moves along, otherwise another part of the item would show.
    i.clip = {i.clip.left + x, i.clip.top + y, i.clip.right + x, i.clip.bottom + y};
  }
}
