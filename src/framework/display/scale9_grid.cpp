/*
 * Cuts the bitmap into three columns and three rows and draws each cell at its own scale. Every
 * change of size goes through setSize(), which clears the shape and draws it again.
 */
#include "framework/display/scale9_grid.h"

Scale9Grid::Scale9Grid(Ref<Bitmap> srcBmd, const Rect& grid, bool smooth)
    : srcBmd_(std::move(srcBmd)), grid_(grid), smooth_(smooth) {}

void Scale9Grid::setSize(double w, double h) {
  if (!srcBmd_ || (w == width_ && h == height_)) return;
  width_ = w;
  height_ = h;
  clear();
  struct Edges {
    double from[4], to[4];
    Edges(double size, double low, double high, double wanted) : from{0, low, high, size} {
      // If there is no room for the edges, they shrink.
      double edges = low + size - high, keep = edges > wanted ? wanted / edges : 1;
      // A size of 30 with the grid from 10 to 20 and a wanted size of 100 gives 0, 10, 90, 100. If
      // only 10 is wanted, the edges are halved: 0, 5, 5, 10, with no middle.
      to[0] = 0, to[1] = low * keep, to[2] = wanted - (size - high) * keep, to[3] = wanted;
    }
  };
  Edges x(srcBmd_->width(), grid_.x, grid_.right(), w), y(srcBmd_->height(), grid_.y, grid_.bottom(), h);
  for (int column = 0; column < 3; ++column)
    for (int row = 0; row < 3; ++row) {
      Rect from{x.from[column], y.from[row], x.from[column + 1] - x.from[column], y.from[row + 1] - y.from[row]};
      Rect to{x.to[column], y.to[row], x.to[column + 1] - x.to[column], y.to[row + 1] - y.to[row]};
      // Also prevents a division by zero below.
      if (from.empty() || to.empty()) continue;
      double a = to.width / from.width, d = to.height / from.height;
      // The offset brings the cell's corner to its new place. For the middle column above, the
      // scale is 8 and the offset 10 - 80 = -70, so 10 stays at 10 and 20 goes to 90.
      fillBitmap(srcBmd_, {a, 0, 0, d, to.x - from.x * a, to.y - from.y * d}, to, smooth_);
    }
}

// Nothing is drawn until the height is set too.
void Scale9Grid::width(double w) { setSize(w, height_); }
void Scale9Grid::height(double h) { setSize(width_, h); }

void Scale9Grid::dispose() {
  // Without the bitmap, later calls of setSize() do nothing.
  srcBmd_ = nullptr;
  grid_ = {};
  clear();
}
