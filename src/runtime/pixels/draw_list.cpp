#include <bit>
#include <optional>

#include "runtime/pixels/pixel_runs.h"
#include "runtime/pixels/workers.h"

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
    // Mixing four neighbours would skip the others of a picture that is drawn much smaller.
    double squared = std::max(m.a * m.a + m.b * m.b, m.c * m.c + m.d * m.d);
    for (; squared * shrunk * shrunk <= 0.25 && from->width > 1 && from->height > 1; shrunk *= 2) from = &from->half();
  }
  float s = float(shrunk), by = 1 / s;
  items.push_back({from, from->stamp, float(m.a) * s, float(m.b) * s, float(m.c) * s, float(m.d) * s, float(m.tx),
                   float(m.ty), float(part.x) * by, float(part.y) * by, float(part.right()) * by,
                   float(part.bottom()) * by, pose.colour, pose.clip, pose.blend, smooth});
}

ClipRect DrawList::extent() const {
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
    i.clip = {i.clip.left + x, i.clip.top + y, i.clip.right + x, i.clip.bottom + y};
  }
}

namespace {
constexpr int32_t ONE = 0x10000;   // a pixel of the picture; places in it have 16 bits of fraction
constexpr double MAX_STEP = 4096;  // pictures that are drawn smaller than that aren't seen

// An item made ready: which device pixels it touches, and where in the picture each of them lies.
struct Job {
  const Pixels* from;
  ClipRect area;
  int x0, y0;                        // the device pixel of u0, v0
  int64_t u0, v0;                    // the place under its middle
  int32_t ux, vx;                    // a step to the right
  int32_t uy, vy;                    // a step down
  int64_t left, top, right, bottom;  // the part that shows, unless upright
  enum Kind : uint8_t { FILL, COPY, NEAREST, SMOOTH } kind;
  bool upright;
  Blend blend;
  Tone tone;
};

int64_t fixed(double place) { return int64_t(std::floor(place * ONE + 0.5)); }
int64_t floorDiv(int64_t a, int64_t b) { return a / b - (a % b != 0 && (a < 0) != (b < 0)); }
int64_t ceilDiv(int64_t a, int64_t b) { return -floorDiv(-a, b); }

// Narrows [from, to) to those x with low <= start + x * step < high.
void narrow(int64_t start, int64_t step, int64_t low, int64_t high, int& from, int& to) {
  if (step == 0) {
    if (start < low || start >= high) to = from;
    return;
  }
  int64_t first = step > 0 ? ceilDiv(low - start, step) : floorDiv(start - high, -step) + 1;
  int64_t end = step > 0 ? ceilDiv(high - start, step) : floorDiv(start - low, -step) + 1;
  from = int(std::max<int64_t>(from, first));
  to = int(std::min<int64_t>(to, end));
}

// The first device pixel whose middle lies behind a place.
int edge(double at) { return int(std::ceil(std::clamp(at, -1e6, 1e6) - 0.5)); }

// One direction of an upright picture: the device pixels that it touches, and how they step through it.
struct Side {
  int first, end;
  int64_t place;
  int32_t step;
};
// `low` and `high`: the part that shows, in pixels of the picture.
Side stretched(double scale, double shift, double low, double high) {
  double from = low * scale + shift, to = high * scale + shift;
  Side s{edge(std::min(from, to)), edge(std::max(from, to)), 0, int32_t(ONE / scale)};
  // Rounded inwards, so that however many steps there are, none leaves the part.
  double exact = (s.first + 0.5 - shift) / scale * ONE;
  s.place = scale > 0 ? std::max(int64_t(std::floor(exact)), fixed(low))
                      : std::min(int64_t(std::ceil(exact)), fixed(high) - 1);
  return s;
}
// A scale of 1 or -1: pixels fall on pixels.
Side unscaled(double scale, double shift, int size, double low, double high) {
  int begin = edge(scale > 0 ? shift : shift - size);
  if (scale > 0) return {begin + edge(low), begin + edge(high), edge(low) * int64_t(ONE) + ONE / 2, ONE};
  return {begin + size - edge(high), begin + size - edge(low), edge(high) * int64_t(ONE) - ONE / 2, -ONE};
}
// A rest of a quarter pixel over the whole size comes from rounding.
bool keepsSize(double scale, int size) { return std::abs(std::abs(scale) - 1) * size <= 0.25; }

std::optional<Job> prepared(DrawItem item, const ClipRect& whole) {
  const Pixels& from = *item.pixels;
  item.left = std::max(item.left, 0.0f), item.right = std::min(item.right, float(from.width));
  item.top = std::max(item.top, 0.0f), item.bottom = std::min(item.bottom, float(from.height));
  if (item.left >= item.right || item.top >= item.bottom) return {};
  Matrix m{item.a, item.b, item.c, item.d, item.tx, item.ty};
  double det = m.determinant();
  double longest = std::max({std::abs(m.a), std::abs(m.b), std::abs(m.c), std::abs(m.d)});
  if (det == 0 || !std::isfinite(det) || longest > std::abs(det) * MAX_STEP) return {};

  Job job;
  job.from = &from;
  job.blend = item.blend;
  job.tone = Tone(item.colour);
  job.kind = item.smooth ? Job::SMOOTH : Job::NEAREST;
  if (from.width == 1 && from.height == 1) job.kind = Job::FILL;
  job.upright = m.upright();
  job.vx = job.uy = 0;

  ClipRect touched;
  if (job.upright) {
    Side across, down;
    if (job.kind != Job::FILL && keepsSize(m.a, from.width) && keepsSize(m.d, from.height)) {
      across = unscaled(m.a, m.tx, from.width, item.left, item.right);
      down = unscaled(m.d, m.ty, from.height, item.top, item.bottom);
      job.kind = m.a > 0 ? Job::COPY : Job::NEAREST;
    } else {
      across = stretched(m.a, m.tx, item.left, item.right);
      down = stretched(m.d, m.ty, item.top, item.bottom);
    }
    job.x0 = across.first, job.u0 = across.place, job.ux = across.step;
    job.y0 = down.first, job.v0 = down.place, job.vy = down.step;
    touched = {across.first, down.first, across.end, down.end};
  } else {
    if (job.kind == Job::SMOOTH) {  // edges of turned pictures fade out over a pixel, or they would look like stairs
      if (item.left <= 0) item.left -= 0.5f;
      if (item.top <= 0) item.top -= 0.5f;
      if (item.right >= float(from.width)) item.right += 0.5f;
      if (item.bottom >= float(from.height)) item.bottom += 0.5f;
    }
    job.left = fixed(item.left), job.top = fixed(item.top);
    job.right = fixed(item.right), job.bottom = fixed(item.bottom);
    Rect box = m * Rect{item.left, item.top, double(item.right) - item.left, double(item.bottom) - item.top};
    touched = {edge(box.x), edge(box.y), edge(box.right()), edge(box.bottom())};
    job.x0 = touched.left, job.y0 = touched.top;
    Matrix back = m.inverse();
    Point middle = back * Point{job.x0 + 0.5, job.y0 + 0.5};
    job.u0 = fixed(middle.x), job.v0 = fixed(middle.y);
    job.ux = int32_t(fixed(back.a)), job.vx = int32_t(fixed(back.b));
    job.uy = int32_t(fixed(back.c)), job.vy = int32_t(fixed(back.d));
  }
  job.area = touched.cut(item.clip).cut(whole);
  if (job.area.empty()) return {};
  return job;
}

void draw(const Job& job, const ClipRect& within, Pixels& target) {
  ClipRect area = job.area.cut(within);
  if (area.empty()) return;
  uint32_t colour = 0;
  if (job.kind == Job::FILL) blendRow(&colour, job.from->data.data(), 1, job.tone, Blend::NORMAL);
  for (int y = area.top; y < area.bottom; ++y) {
    int from = area.left - job.x0, to = area.right - job.x0;
    int64_t u = job.u0 + int64_t(y - job.y0) * job.uy, v = job.v0 + int64_t(y - job.y0) * job.vy;
    if (!job.upright) {
      narrow(u, job.ux, job.left, job.right, from, to);
      narrow(v, job.vx, job.top, job.bottom, from, to);
    }
    uint32_t* out = target.row(y) + job.x0;
    if (job.kind == Job::FILL) {
      if (from < to) fillRow(out + from, colour, to - from, job.blend);
      continue;
    }
    constexpr int RUN = 256;
    uint32_t fetched[RUN];
    for (int x = from, count; x < to; x += count) {
      Walk at{int32_t(u + int64_t(x) * job.ux), int32_t(v + int64_t(x) * job.vx), job.ux, job.vx};
      const uint32_t* source = fetched;
      count = std::min(to - x, RUN);
      if (job.kind == Job::COPY) {
        source = job.from->row(at.v >> 16) + (at.u >> 16);
        count = to - x;
      } else if (job.kind == Job::NEAREST) {
        fetchNearest(fetched, *job.from, at, count);
      } else {
        fetchSmooth(fetched, *job.from, at, count, !job.upright);
      }
      blendRow(out + x, source, count, job.tone, job.blend);
    }
  }
}

// A frame is drawn in bands, each back to front by one thread. More bands than threads even out what differs.
constexpr int BAND = 24;  // rows

// The jobs of a frame, kept between frames so that the memory needn't grow anew.
struct Work {
  std::vector<Job> jobs;
  std::vector<std::vector<const Job*>> bands;

  void prepare(const DrawList& list, const Pixels& target) {
    jobs.clear();
    for (auto& item : list.items)
      if (auto job = prepared(item, {0, 0, target.width, target.height})) jobs.push_back(*job);
  }
  void sort(const Pixels& target) {
    bands.resize(size_t(target.height + BAND - 1) / BAND);
    for (auto& band : bands) band.clear();
    for (auto& job : jobs)
      for (int i = job.area.top / BAND; i <= (job.area.bottom - 1) / BAND; ++i) bands[size_t(i)].push_back(&job);
  }
};
Work& work() {
  static Work one;
  return one;
}
}  // namespace

void render(const DrawList& list, Pixels& target) {
  finishMeanwhile();
  auto& jobs = work().jobs;
  auto& bands = work().bands;
  work().prepare(list, target);
  int64_t pixels = 0;
  for (auto& job : jobs) pixels += int64_t(job.area.right - job.area.left) * (job.area.bottom - job.area.top);
  constexpr int64_t SMALL = 40000;  // pixels that are drawn before the other threads have woken up
  if (pixels < SMALL) {
    for (auto& job : jobs) draw(job, {0, 0, target.width, target.height}, target);
    return;
  }
  work().sort(target);
  sideBySide(int(bands.size()), [&](int i) {
    for (auto job : bands[size_t(i)]) draw(*job, {0, i * BAND, target.width, (i + 1) * BAND}, target);
  });
}

namespace {
constexpr int TILE = 64;  // columns
constexpr uint32_t BLACK = 0xFF000000;

uint64_t mixed(uint64_t sum, uint64_t with) {
  sum = (sum ^ with) * 0x9E3779B97F4A7C15;
  return sum ^ sum >> 32;
}

// A number for all that decides what an item draws.
uint64_t numberOf(const DrawItem& i) {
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
  finishMeanwhile();
  // What each tile shows, as one number.
  size_t across = size_t(width + TILE - 1) / TILE, down = size_t(height + BAND - 1) / BAND;
  std::vector<uint64_t> now(across * down);
  auto& jobs = work().jobs;
  auto& bands = work().bands;
  jobs.clear();
  for (auto& item : list.items)
    if (auto job = prepared(item, {0, 0, width, height})) {
      jobs.push_back(*job);
      uint64_t number = numberOf(item);
      auto& area = job->area;
      for (int y = area.top / BAND; y <= (area.bottom - 1) / BAND; ++y)
        for (int x = area.left / TILE; x <= (area.right - 1) / TILE; ++x) {
          auto& tile = now[size_t(y) * across + size_t(x)];
          tile = mixed(tile, number);
        }
    }
  changed_.clear();
  if (now == tiles_) return pixels_;
  // Somebody may hold the last picture; it stays as it was.
  if (pixels_.use_count() > 1) pixels_ = std::make_shared<Pixels>(*pixels_);

  for (size_t y = 0; y < down; ++y)
    for (size_t x = 0; x < across; ++x) {
      if (!tiles_.empty() && tiles_[y * across + x] == now[y * across + x]) continue;
      ClipRect tile{int(x) * TILE, int(y) * BAND, std::min(int(x + 1) * TILE, width),
                    std::min(int(y + 1) * BAND, height)};
      if (!changed_.empty() && changed_.back().top == tile.top && changed_.back().right == tile.left)
        changed_.back().right = tile.right;  // neighbours together
      else
        changed_.push_back(tile);
    }
  work().sort(*pixels_);
  auto one = [&](int i) {
    auto& area = changed_[size_t(i)];
    for (int y = area.top; y < area.bottom; ++y)
      std::fill(pixels_->row(y) + area.left, pixels_->row(y) + area.right, BLACK);
    for (auto job : bands[size_t(area.top / BAND)]) ::draw(*job, area, *pixels_);
  };
  if (changed_.size() < 4)
    for (int i = 0; i < int(changed_.size()); ++i) one(i);
  else
    sideBySide(int(changed_.size()), one);
  tiles_ = std::move(now);
  pixels_->changed();
  return pixels_;
}

// ---- stretching ------------------------------------------------------------------------------------------------

namespace {
// The two pixels around the middle of a stretched one, and how far it lies from the first to the second, of 256.
struct Between {
  int first, second;
  uint32_t way;
};

std::vector<Between> stretch(int from, int to) {
  std::vector<Between> all;
  for (int i = 0; i < to; ++i) {
    double at = std::max((i + 0.5) * from / to - 0.5, 0.0);
    all.push_back({int(at), std::min(int(at) + 1, from - 1), uint32_t((at - int(at)) * 256)});
  }
  return all;
}

uint32_t mix(uint32_t a, uint32_t b, uint32_t way) {
  constexpr uint32_t TWO = 0x00FF00FF;  // channels at a time
  return (((a & TWO) * (256 - way) + (b & TWO) * way) >> 8 & TWO) |
         (((a >> 8 & TWO) * (256 - way) + (b >> 8 & TWO) * way) & ~TWO);
}
}  // namespace

const Ref<Pixels>& Canvas::stretched(int width, int height) {
  if (!stretched_ || stretched_->width != width || stretched_->height != height) {
    stretched_ = std::make_shared<Pixels>(width, height);
    changed_ = {{0, 0, pixels_->width, pixels_->height}};
  }
  if (changed_.empty()) return stretched_;
  if (stretched_.use_count() > 1) stretched_ = std::make_shared<Pixels>(*stretched_);
  auto across = stretch(pixels_->width, width), down = stretch(pixels_->height, height);
  sideBySide((height + BAND - 1) / BAND, [&](int band) {
    int top = band * BAND, bottom = std::min(top + BAND, height), left = width, right = 0;
    for (auto& area : changed_) {
      if (area.bottom <= down[size_t(top)].first || area.top > down[size_t(bottom) - 1].second) continue;
      left = std::min(left, std::max((area.left - 1) * width / pixels_->width, 0));
      right = std::max(right, std::min((area.right + 1) * width / pixels_->width + 1, width));
    }
    if (left >= right) return;
    // First along the rows, each once, then between two of them.
    std::vector<uint32_t> rows[2];
    int held[2] = {-1, -1};
    auto row = [&](int y) {
      auto& wide = rows[y & 1];
      if (std::exchange(held[y & 1], y) == y) return wide.data();
      wide.resize(size_t(width));
      auto from = pixels_->row(y);
      for (int x = left; x < right; ++x) {
        auto& at = across[size_t(x)];
        wide[size_t(x)] = mix(from[at.first], from[at.second], at.way);
      }
      return wide.data();
    };
    for (int y = top; y < bottom; ++y) {
      auto at = down[size_t(y)];
      const uint32_t *above = row(at.first), *below = row(at.second);
      uint32_t* out = stretched_->row(y);
      for (int x = left; x < right; ++x) out[x] = mix(above[x], below[x], at.way);
    }
  });
  stretched_->changed();
  return stretched_;
}
