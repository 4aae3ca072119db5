#include <optional>

#include "runtime/pixels/rows.h"
#include "runtime/pixels/workers.h"

void DrawList::add(const Pixels& pixels, double density, Point origin, const Pose& pose, bool smooth) {
  addPart(pixels, {0, 0, double(pixels.width), double(pixels.height)},
          {1 / density, 0, 0, 1 / density, origin.x, origin.y}, pose, smooth, false);
}

void DrawList::addPart(const Pixels& pixels, const Rect& part, const Matrix& place, const Pose& pose, bool smooth,
                       bool repeat) {
  Matrix m = pose.matrix * place;
  Rect box = m * part;
  if (box.right() <= pose.clip.left || box.bottom() <= pose.clip.top || box.x >= pose.clip.right ||
      box.y >= pose.clip.bottom || pose.clip.empty())
    return;
  const Pixels* from = &pixels;
  double shrunk = 1;
  if (smooth && !repeat) {
    // Mixing four neighbours would skip the others of a picture that is drawn much smaller.
    double squared = std::max(m.a * m.a + m.b * m.b, m.c * m.c + m.d * m.d);
    for (; squared * shrunk * shrunk <= 0.25 && from->width > 1 && from->height > 1; shrunk *= 2) from = &from->half();
  }
  float s = float(shrunk), by = 1 / s;
  items.push_back({from, from->stamp, float(m.a) * s, float(m.b) * s, float(m.c) * s, float(m.d) * s, float(m.tx),
                   float(m.ty), float(part.x) * by, float(part.y) * by, float(part.right()) * by,
                   float(part.bottom()) * by, pose.colour, pose.clip, pose.blend, smooth, repeat});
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
  int64_t left, top, right, bottom;  // the part that shows
  enum Kind : uint8_t { FILL, COPY, NEAREST, SMOOTH, REPEATED } kind;
  bool upright, smooth;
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
  if (!item.repeat) {
    item.left = std::max(item.left, 0.0f), item.right = std::min(item.right, float(from.width));
    item.top = std::max(item.top, 0.0f), item.bottom = std::min(item.bottom, float(from.height));
    if (item.left >= item.right || item.top >= item.bottom) return {};
  }
  Matrix m{item.a, item.b, item.c, item.d, item.tx, item.ty};
  double det = m.determinant();
  if (det == 0 || !std::isfinite(det) || from.data.empty()) return {};
  Matrix back = m.inverse();
  if (std::max({std::abs(back.a), std::abs(back.b), std::abs(back.c), std::abs(back.d)}) > MAX_STEP) return {};

  Job job;
  job.from = &from;
  job.left = fixed(item.left), job.top = fixed(item.top);
  job.right = fixed(item.right), job.bottom = fixed(item.bottom);
  job.smooth = item.smooth;
  job.blend = item.blend;
  job.tone = Tone(item.colour);
  job.kind = item.repeat ? Job::REPEATED : item.smooth ? Job::SMOOTH : Job::NEAREST;
  if (from.width == 1 && from.height == 1) job.kind = Job::FILL;
  job.upright = m.upright();
  job.vx = job.uy = 0;

  ClipRect touched;
  if (job.upright) {
    Side across = stretched(m.a, m.tx, item.left, item.right), down = stretched(m.d, m.ty, item.top, item.bottom);
    if (job.kind != Job::FILL && keepsSize(m.a, from.width) && keepsSize(m.d, from.height)) {
      across = unscaled(m.a, m.tx, from.width, item.left, item.right);
      down = unscaled(m.d, m.ty, from.height, item.top, item.bottom);
      if (!item.repeat) job.kind = m.a > 0 ? Job::COPY : Job::NEAREST;
      job.smooth = false;
    }
    job.x0 = across.first, job.u0 = across.place, job.ux = across.step;
    job.y0 = down.first, job.v0 = down.place, job.vy = down.step;
    touched = {across.first, down.first, across.end, down.end};
  } else {
    Rect box = m * Rect{item.left, item.top, double(item.right) - item.left, double(item.bottom) - item.top};
    touched = {edge(box.x), edge(box.y), edge(box.right()), edge(box.bottom())};
    job.x0 = touched.left, job.y0 = touched.top;
    Point middle = back * Point{job.x0 + 0.5, job.y0 + 0.5};
    job.u0 = fixed(middle.x), job.v0 = fixed(middle.y);
    job.ux = int32_t(fixed(back.a)), job.vx = int32_t(fixed(back.b));
    job.uy = int32_t(fixed(back.c)), job.vy = int32_t(fixed(back.d));
  }
  job.area = touched.cut(item.clip).cut(whole);
  if (job.area.empty()) return {};
  return job;
}

// Draws the rows from `top` to `bottom` of a job.
void draw(const Job& job, int top, int bottom, Pixels& target) {
  uint32_t colour = 0;
  if (job.kind == Job::FILL) blendRow(&colour, job.from->data.data(), 1, job.tone, Blend::NORMAL);
  for (int y = std::max(top, job.area.top); y < std::min(bottom, job.area.bottom); ++y) {
    int from = job.area.left - job.x0, to = job.area.right - job.x0;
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
      int64_t atU = u + int64_t(x) * job.ux, atV = v + int64_t(x) * job.vx;
      if (job.kind == Job::REPEATED) atU %= int64_t(job.from->width) * ONE, atV %= int64_t(job.from->height) * ONE;
      Walk at{int32_t(atU), int32_t(atV), job.ux, job.vx};
      const uint32_t* source = fetched;
      count = std::min(to - x, RUN);
      switch (job.kind) {
        case Job::COPY:
          source = job.from->row(at.v >> 16) + (at.u >> 16);
          count = to - x;
          break;
        case Job::NEAREST:
          fetchNearest(fetched, *job.from, at, count);
          break;
        case Job::SMOOTH:
          fetchSmooth(fetched, *job.from, at, count);
          break;
        default:
          fetchRepeated(fetched, *job.from, at, count, job.smooth);
      }
      blendRow(out + x, source, count, job.tone, job.blend);
    }
  }
}
}  // namespace

void render(const DrawList& list, Pixels& target) {
  // Kept between frames, so that they needn't grow anew.
  static std::vector<Job> jobs;
  static std::vector<std::vector<const Job*>> bands;
  jobs.clear();
  int64_t work = 0;
  for (auto& item : list.items)
    if (auto job = prepared(item, {0, 0, target.width, target.height})) {
      jobs.push_back(*job);
      work += int64_t(job->area.right - job->area.left) * (job->area.bottom - job->area.top);
    }
  constexpr int64_t SMALL = 40000;  // pixels that are drawn before the others have woken up
  if (work < SMALL) {
    for (auto& job : jobs) draw(job, 0, target.height, target);
    return;
  }
  // Each band is drawn back to front by one thread; more bands than threads even out what differs between them.
  constexpr int ROWS = 24;
  bands.resize(size_t(target.height + ROWS - 1) / ROWS);
  for (auto& band : bands) band.clear();
  for (auto& job : jobs)
    for (int i = job.area.top / ROWS; i <= (job.area.bottom - 1) / ROWS; ++i) bands[size_t(i)].push_back(&job);
  sideBySide(int(bands.size()), [&](int i) {
    for (auto job : bands[size_t(i)]) draw(*job, i * ROWS, (i + 1) * ROWS, target);
  });
}
