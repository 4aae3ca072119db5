/*
 * Stores pictures as premultiplied 32-bit pixels and lets bitmaps read, fill, copy and draw them.
 * A Bitmap has its own coordinates; its density says how many stored pixels make up one unit of
 * them. Pixels that have a create function can be freed and come back when pixels() asks for the
 * whole picture. Edits end with changed(), which sets a new stamp, so that the half-size copy is
 * renewed, and drops the create function, which would bring back the old content.
 */
#include "runtime/pixels/bitmap.h"

#include <cstring>

#include "runtime/core/log.h"
#include "runtime/display/node.h"
#include "runtime/pixels/colour.h"
#include "runtime/pixels/render.h"
#include "runtime/pixels/spares.h"
#include "runtime/time/loop.h"

namespace {
size_t areaOf(int width, int height) {
  auto area = size_t(width) * size_t(height);
  // Runs while the size of the block is computed, so room is made before the block is allocated.
  Spares::makeRoom(area * sizeof(uint32_t));
  return area;
}

int sideOf(int wanted) {
  if (wanted > Pixels::MAX_SIDE) logLine("【bitmap】a side of", wanted, "pixels is cut to", Pixels::MAX_SIDE);
  return std::clamp(wanted, 0, Pixels::MAX_SIDE);
}
}  // namespace

Pixels::Pixels(int width, int height)
    : width(sideOf(width)), height(sideOf(height)), data(areaOf(this->width, this->height)) {
  changed();
}

Pixels::Pixels(int width, int height, std::function<void(Pixels&)> create)
    : width(sideOf(width)), height(sideOf(height)) {
  // Must come before create_ is set, because changed() clears it.
  changed();
  create_ = std::move(create);
}

Pixels::Pixels(const Pixels& from)
    : width(from.width), height(from.height), data(from.whole().data), stamp(from.stamp) {}

void Pixels::changed() {
  static uint64_t last = 0;
  stamp = ++last;
  create_ = {};
}

void Pixels::clear() { data = decltype(data)(areaOf(width, height)); }

const Pixels& Pixels::whole() const {
  if (!data.empty() || !create_) return *this;
  auto& self = const_cast<Pixels&>(*this);  // the content doesn't change
  create_(self);
  if (data.empty()) {  // The file no longer exists. An empty picture replaces it, so that it isn't searched for again.
    self.width = self.height = 1;
    self.clear();
    self.changed();
  }
  return *this;
}

void Pixels::free() const {
  // Drops only what can be created again. The swap gives the memory back, whereas clearing would
  // keep the capacity.
  if (create_) decltype(data)().swap(const_cast<Pixels&>(*this).data);
  if (half_) half_->free();
}

namespace {
void shrink(const Pixels& from, Pixels& small) {
  // Sets the size again, because reading the large picture may have changed its size since the
  // small one was planned.
  small.width = (from.width + 1) / 2, small.height = (from.height + 1) / 2;
  small.clear();
  for (int y = 0; y < small.height; ++y) {
    // An odd side repeats its last row or column: a width of 5 gives 3, and the last column reads
    // column 4 twice.
    const uint32_t *above = from.row(2 * y), *below = from.row(std::min(2 * y + 1, from.height - 1));
    for (int x = 0; x < small.width; ++x) {
      int left = 2 * x, right = std::min(left + 1, from.width - 1);
      // Adds up two channels at a time: the sum of four pixels takes ten bits per channel.
      auto mean = [&](int shift) {
        constexpr uint32_t EVEN = 0x00FF00FF;
        auto part = [&](uint32_t c) { return c >> shift & EVEN; };
        // Adding 2 rounds the mean: 10, 11, 11 and 11 give (43 + 2) >> 2 = 11. The mask removes
        // the bits that the shift moves from the upper channel into the lower one.
        return ((part(above[left]) + part(above[right]) + part(below[left]) + part(below[right]) + 0x00020002) >> 2 &
                EVEN)
               << shift;
      };
      small.row(y)[x] = mean(0) | mean(8);
    }
  }
}
}  // namespace

const Pixels& Pixels::half() const {
  // A new stamp means that the old half is out of date. The new one is only planned here; its
  // pixels are computed from this object when they are first needed, and again after free().
  if (std::exchange(halfOf_, stamp) != stamp)
    half_ =
        std::make_shared<Pixels>((width + 1) / 2, (height + 1) / 2, [this](Pixels& small) { shrink(whole(), small); });
  return *half_;
}

size_t Pixels::memory() const { return data.size() * sizeof(uint32_t) + (half_ ? half_->memory() : 0); }

Bitmap::Bitmap(int width, int height, bool transparent, uint32_t argb)
    : Bitmap(std::make_shared<Pixels>(width, height)) {
  transparent_ = transparent;
  fill({0, 0, double(width), double(height)}, argb);
}

Bitmap::Bitmap(Ref<Pixels> pixels, double density) : pixels_(std::move(pixels)), density_(density) {
  if (!pixels_) return;
  // Rounds to the nearest unit: 101 pixels at density 2 are 51 units wide.
  wide_ = int(std::lround(pixels_->width / density_));
  high_ = int(std::lround(pixels_->height / density_));
}

namespace {
// Returns a function that fills pixels with those of the picture that `read` returns.
std::function<void(Pixels&)> copier(std::function<Ref<Bitmap>()> read) {
  return [read = std::move(read)](Pixels& to) {
    auto fresh = read();
    // The target stays empty, and whole() then puts a picture of one pixel in its place.
    if (!fresh) return;
    auto& from = *fresh->pixels();
    to.width = from.width, to.height = from.height;  // another size means that the file was replaced
    to.data.swap(from.data);
  };
}
}  // namespace

Bitmap::Bitmap(int width, int height, double density, std::function<Ref<Bitmap>()> read)
    : Bitmap(std::make_shared<Pixels>(width, height, copier(std::move(read))), density) {}

int Bitmap::width() const { return wide_; }
int Bitmap::height() const { return high_; }

// Notes the time of use but doesn't bring back freed pixels; pixels() does both.
const Ref<Pixels>& Bitmap::shown() const {
  lastUsed_ = clockMs();
  return pixels_;
}

const Ref<Pixels>& Bitmap::pixels() const {
  if (shown()) pixels_->whole();
  return pixels_;
}

void Bitmap::reloadWith(std::function<Ref<Bitmap>()> read) {
  if (pixels_) pixels_->createWith(copier(std::move(read)));
}
void Bitmap::freePixels() {
  if (pixels_) pixels_->free();
}
size_t Bitmap::memory() const { return pixels_ ? pixels_->memory() : 0; }

uint32_t Bitmap::pixel(int x, int y) const {
  if (x < 0 || y < 0 || x >= width() || y >= height() || !pixels()) return 0;
  // Reads the pixel at the middle of the unit. The limit matters when the width was rounded up:
  // with 101 pixels at density 2, x = 50 gives 101, which is cut to 100.
  int px = std::min(int((x + 0.5) * density_), pixels_->width - 1);
  int py = std::min(int((y + 0.5) * density_), pixels_->height - 1);
  return unpremultiplied(pixels_->row(py)[px]);
}

void Bitmap::pixel(int x, int y, uint32_t argb) { fill({double(x), double(y), 1, 1}, argb); }

void Bitmap::fill(const Rect& area, uint32_t argb) {
  if (!pixels()) return;
  // A bitmap without transparency gets full alpha, whatever the caller passes.
  uint32_t colour = premultiplied(transparent_ ? argb : argb | 0xFF000000);
  // Both edges are rounded down, so neighbouring areas neither overlap nor leave a gap: at density
  // 1.5, unit 0 covers pixel 0, and unit 1 covers pixels 1 and 2.
  int left = std::max(0, int(area.x * density_)), right = std::min(pixels_->width, int(area.right() * density_));
  int top = std::max(0, int(area.y * density_)), bottom = std::min(pixels_->height, int(area.bottom() * density_));
  if (left >= right) return;
  for (int y = top; y < bottom; ++y) std::fill(pixels_->row(y) + left, pixels_->row(y) + right, colour);
  pixels_->changed();
}

std::string Bitmap::bytes() const {
  std::string all;
  all.reserve(size_t(width()) * size_t(height()) * 4);
  for (int y = 0; y < height(); ++y)
    for (int x = 0; x < width(); ++x) {
      uint32_t c = pixel(x, y);
      // Four bytes per unit in the order A, R, G, B, not premultiplied; setBytes() reads the same
      // order.
      for (int shift : {24, 16, 8, 0}) all.push_back(char(c >> shift & 255));
    }
  return all;
}

void Bitmap::setBytes(const std::string& bytes) {
  size_t at = 0;
  for (int y = 0; y < height(); ++y)
    for (int x = 0; x < width() && at + 4 <= bytes.size(); ++x, at += 4) {
      uint32_t c = 0;
      for (size_t i = 0; i < 4; ++i) c = c << 8 | uint8_t(bytes[at + i]);
      pixel(x, y, c);
    }
}

void Bitmap::copy(const Bitmap& from, const Rect& area, Point to) {
  if (!pixels() || !from.pixels()) return;
  // Within one picture, the areas may overlap. The copy keeps the loop from reading pixels that it
  // has already overwritten.
  auto source = from.pixels_ == pixels_ ? std::make_shared<Pixels>(*from.pixels_) : from.pixels_;
  // Source pixels per target pixel: from density 2 to density 1, every second pixel is taken.
  double step = from.density_ / density_;
  int left = int(to.x * density_), top = int(to.y * density_);
  int wide = int(area.width * density_), high = int(area.height * density_);
  // Starts where the target begins: with top = -3, the first row copied is y = 3, which lands in
  // row 0.
  for (int y = std::max(0, -top); y < high && top + y < pixels_->height; ++y) {
    int sy = int(area.y * from.density_ + y * step);
    if (sy < 0 || sy >= source->height) continue;
    for (int x = std::max(0, -left); x < wide && left + x < pixels_->width; ++x) {
      int sx = int(area.x * from.density_ + x * step);
      // Replaces the target pixel, alpha included, without blending. Where the source has no
      // pixel, the target stays as it is.
      if (sx >= 0 && sx < source->width) pixels_->row(top + y)[left + x] = source->row(sy)[sx];
    }
  }
  pixels_->changed();
}

bool Bitmap::equals(const Bitmap& other) const {
  // If either has no pixels, they are equal only if both have none.
  if (!pixels() || !other.pixels()) return pixels_ == other.pixels_;
  return pixels_->width == other.pixels_->width && pixels_->data == other.pixels_->data && density_ == other.density_;
}

namespace {
ClipRect visible(const Pixels& p) {
  // Starts inside out, so that a picture without any visible pixel leaves it empty.
  ClipRect seen{p.width, p.height, 0, 0};
  for (int y = 0; y < p.height; ++y) {
    auto row = p.row(y), end = row + p.width;
    auto shows = [](uint32_t c) { return c >> 24 != 0; };
    auto first = std::find_if(row, end, shows);
    if (first == end) continue;
    // The base of a reverse iterator is one past the pixel found, so the right edge is exclusive,
    // like the bottom.
    auto last = std::find_if(std::reverse_iterator(end), std::reverse_iterator(row), shows).base();
    seen = {std::min(seen.left, int(first - row)), std::min(seen.top, y), std::max(seen.right, int(last - row)), y + 1};
  }
  return seen;
}
}  // namespace

Rect Bitmap::visibleRect() const {
  if (!pixels()) return {};
  auto seen = visible(*pixels_);
  if (seen.empty()) return {};
  // Rounds outwards to whole units: pixels 3 to 8 at density 2 give l = 1 and a width of 4 - 1 =
  // 3.
  double l = std::floor(seen.left / density_), t = std::floor(seen.top / density_);
  return {l, t, std::ceil(seen.right / density_) - l, std::ceil(seen.bottom / density_) - t};
}

namespace {
// Lists what a node draws, without its own position and scale. Node::draw() applies the node's matrix, so this function
// multiplies by the inverse matrix first.
DrawList listOf(Node& node, const Matrix& matrix, const ClipRect& clip) {
  DrawList list;
  node.draw(list, {.matrix = matrix * node.matrix().inverse(), .colour = {}, .clip = clip, .still = true});
  return list;
}
}  // namespace

void Bitmap::draw(const Ref<Node>& node, const Matrix& matrix, bool smooth) {
  if (!pixels() || !node) return;
  auto list = listOf(*node, Matrix{density_, 0, 0, density_, 0, 0} * matrix, {0, 0, pixels_->width, pixels_->height});
  // Can only turn smoothing on; items that are already smooth stay so.
  for (auto& item : list.items) item.smooth = item.smooth || smooth;
  render(list, *pixels_);
  pixels_->changed();
}

Ref<Bitmap> Bitmap::of(const Ref<Node>& node, double density, Point& corner) {
  constexpr int FAR = 4096;  // pixels; limits the memory for a single picture
  auto list = listOf(*node, {density, 0, 0, density, 0, 0}, {-FAR, -FAR, FAR, FAR});
  auto box = list.extent();
  if (box.empty()) return nullptr;
  // Moves the drawing so that its top left corner is at pixel 0, 0, even if it had negative
  // coordinates.
  list.shift(-box.left, -box.top);
  Pixels whole(box.right - box.left, box.bottom - box.top);
  render(list, whole);
  // The extent can be larger than what shows, so transparent edges are cut off before the picture
  // is kept.
  auto seen = visible(whole);
  if (seen.empty()) return nullptr;
  auto cropped = std::make_shared<Pixels>(seen.right - seen.left, seen.bottom - seen.top);
  for (int y = 0; y < cropped->height; ++y)
    std::copy_n(whole.row(seen.top + y) + seen.left, cropped->width, cropped->row(y));
  // Tells where the picture belongs in the node's units: a box from -10 whose first visible column
  // is 2 gives -4 at density 2. It is left untouched when nothing is visible.
  corner = {(box.left + seen.left) / density, (box.top + seen.top) / density};
  return make<Bitmap>(cropped, density);
}

Ref<Bitmap> Bitmap::clone() const {
  auto copy = make<Bitmap>(pixels() ? std::make_shared<Pixels>(*pixels_) : nullptr, density_);
  copy->transparent_ = transparent_;
  // The copy took over the stamp of the original; from here on it counts as a picture of its own.
  if (copy->pixels_) copy->pixels_->changed();
  return copy;
}

void Bitmap::free() {
  // Gives up only this bitmap's share; others that hold the same pixels keep them. Unlike after
  // freePixels(), nothing can bring them back here.
  pixels_ = nullptr;
  wide_ = high_ = 0;
}
