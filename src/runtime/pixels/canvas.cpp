/*
 * Each frame is divided into tiles, and draw() repaints only those whose hash of touching items
 * differs from the last frame's. Changed neighbours in a row are joined to areas, which are drawn
 * separately, in parallel if there are several. stretched() scales just these areas into a second
 * picture, so it needs a draw() before it and has to follow every draw() whose changes it should
 * show.
 */
#include "runtime/pixels/canvas.h"

#include <bit>

#include "runtime/pixels/draw_job.h"
#include "runtime/pixels/stretch.h"
#include "runtime/pixels/workers.h"

namespace {
constexpr int TILE = 64;  // width of a tile in device pixels; its height is BAND_HEIGHT
constexpr uint32_t BLACK = 0xFF000000;

// The result depends on the order of the calls: two overlapping items that swap places give
// another hash.
uint64_t mixed(uint64_t sum, uint64_t with) {
  sum = (sum ^ with) * 0x9E3779B97F4A7C15;
  return sum ^ sum >> 32;
}

// A hash of everything that determines what an item draws.
uint64_t hashOf(const DrawItem& i) {
  uint64_t sum = i.stamp;
  auto two = [&](auto a, auto b) {
    sum = mixed(sum, uint64_t(std::bit_cast<uint32_t>(a)) << 32 | std::bit_cast<uint32_t>(b));
  };
  two(i.a, i.b), two(i.c, i.d), two(i.tx, i.ty);
  two(i.left, i.top), two(i.right, i.bottom);
  two(i.colour.r, i.colour.g), two(i.colour.b, i.colour.a);
  two(i.colour.rOff, i.colour.gOff), two(i.colour.bOff, i.colour.aOff);
  two(i.clip.left, i.clip.top), two(i.clip.right, i.clip.bottom);
  return mixed(sum, uint64_t(i.blend) | uint64_t(i.smooth) << 8);
}
}  // namespace

const Ref<Pixels>& Canvas::draw(const DrawList& list, int width, int height) {
  bool fresh = !pixels_ || pixels_->width != width || pixels_->height != height;
  if (fresh) {
    pixels_ = std::make_shared<Pixels>(width, height);
    tiles_.clear();
  }
  // rasterise() may have left bands to background threads, and the jobs below read those pixels.
  finishBackgroundJobs();
  // One hash per tile, of all items that touch the tile.
  size_t across = size_t(width + TILE - 1) / TILE, down = size_t(height + BAND_HEIGHT - 1) / BAND_HEIGHT;
  std::vector<uint64_t> now(across * down);
  auto& frame = DrawJobs::shared();
  frame.jobs.clear();
  for (auto& item : list.items)
    if (auto job = prepareJob(item, {0, 0, width, height})) {
      frame.jobs.push_back(*job);
      uint64_t hash = hashOf(item);
      auto& area = job->area;
      // `right` and `bottom` are excluded: an area from x = 60 to 128 touches tiles 0 and 1, but
      // not 2.
      for (int y = area.top / BAND_HEIGHT; y <= (area.bottom - 1) / BAND_HEIGHT; ++y)
        for (int x = area.left / TILE; x <= (area.right - 1) / TILE; ++x) {
          auto& tile = now[size_t(y) * across + size_t(x)];
          tile = mixed(tile, hash);
        }
    }
  changed_.clear();
  // Here the stamp stays the same and changed_ is empty, so stretched() has nothing to redraw
  // either.
  if (now == tiles_) return pixels_;
  // If other code still uses the last picture, a copy is changed instead.
  if (pixels_.use_count() > 1) pixels_ = std::make_shared<Pixels>(*pixels_);

  for (size_t y = 0; y < down; ++y)
    for (size_t x = 0; x < across; ++x) {
      if (!tiles_.empty() && tiles_[y * across + x] == now[y * across + x]) continue;
      ClipRect tile{int(x) * TILE, int(y) * BAND_HEIGHT, std::min(int(x + 1) * TILE, width),
                    std::min(int(y + 1) * BAND_HEIGHT, height)};
      // Tiles are joined only within a row, so an area never spans two bands, and one entry of
      // `bands` holds all its jobs.
      if (!changed_.empty() && changed_.back().top == tile.top && changed_.back().right == tile.left)
        changed_.back().right = tile.right;  // joins the tile to the changed area at its left
      else
        changed_.push_back(tile);
    }
  // The bands point into frame.jobs, so no job may be added after this.
  frame.sort(height);
  auto one = [&](int i) {
    auto& area = changed_[size_t(i)];
    for (int y = area.top; y < area.bottom; ++y)
      std::fill(pixels_->row(y) + area.left, pixels_->row(y) + area.right, BLACK);
    for (auto job : frame.bands[size_t(area.top / BAND_HEIGHT)]) job->draw(area, *pixels_);
  };
  if (changed_.size() < 4)
    for (int i = 0; i < int(changed_.size()); ++i) one(i);
  else
    runParallel(int(changed_.size()), one);
  tiles_ = std::move(now);
  pixels_->changed();
  return pixels_;
}

const Ref<Pixels>& Canvas::stretched(int width, int height) {
  if (!stretched_ || stretched_->width != width || stretched_->height != height) {
    stretched_ = std::make_shared<Pixels>(width, height);
    // A new picture has no content yet, so the whole last frame counts as changed.
    changed_ = {{0, 0, pixels_->width, pixels_->height}};
  }
  if (changed_.empty()) return stretched_;
  if (stretched_.use_count() > 1) stretched_ = std::make_shared<Pixels>(*stretched_);
  stretch(*pixels_, changed_, *stretched_);
  return stretched_;
}
