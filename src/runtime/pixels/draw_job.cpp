#include "runtime/pixels/draw_job.h"

namespace {
constexpr int32_t ONE = 0x10000;   // one pixel of the picture, as a fixed-point number
constexpr double MAX_STEP = 4096;  // picture pixels per device pixel; a picture that is reduced further is invisible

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

// The first device pixel whose middle isn't before `at`.
int edge(double at) { return int(std::ceil(std::clamp(at, -1e6, 1e6) - 0.5)); }

// One axis of an upright picture: the device pixels that it touches, and the positions in the picture for them.
struct Side {
  int first, end;
  int64_t place;  // position in the picture for the device pixel `first`
  int32_t step;
};
// `low` and `high` limit the part to draw, in pixels of the picture.
Side scaledSide(double scale, double shift, double low, double high) {
  double from = low * scale + shift, to = high * scale + shift;
  Side s{edge(std::min(from, to)), edge(std::max(from, to)), 0, int32_t(ONE / scale)};
  // Rounded towards the inside, so that no step leaves the part to draw.
  double exact = (s.first + 0.5 - shift) / scale * ONE;
  s.place = scale > 0 ? std::max(int64_t(std::floor(exact)), fixed(low))
                      : std::min(int64_t(std::ceil(exact)), fixed(high) - 1);
  return s;
}
// For a scale of 1 or -1: each device pixel shows exactly one pixel of the picture.
Side unscaledSide(double scale, double shift, int size, double low, double high) {
  int begin = edge(scale > 0 ? shift : shift - size);
  if (scale > 0) return {begin + edge(low), begin + edge(high), edge(low) * int64_t(ONE) + ONE / 2, ONE};
  return {begin + size - edge(high), begin + size - edge(low), edge(high) * int64_t(ONE) - ONE / 2, -ONE};
}
// True if the picture is drawn at its own size. A difference of up to a quarter pixel over the whole size is a rounding
// error.
bool keepsSize(double scale, int size) { return std::abs(std::abs(scale) - 1) * size <= 0.25; }
}  // namespace

std::optional<DrawJob> prepareJob(DrawItem item, const ClipRect& whole) {
  const Pixels& from = item.pixels->whole();
  item.left = std::max(item.left, 0.0f), item.right = std::min(item.right, float(from.width));
  item.top = std::max(item.top, 0.0f), item.bottom = std::min(item.bottom, float(from.height));
  if (item.left >= item.right || item.top >= item.bottom) return {};
  Matrix m{item.a, item.b, item.c, item.d, item.tx, item.ty};
  double det = m.determinant();
  double longest = std::max({std::abs(m.a), std::abs(m.b), std::abs(m.c), std::abs(m.d)});
  if (det == 0 || !std::isfinite(det) || longest > std::abs(det) * MAX_STEP) return {};

  DrawJob job;
  job.from = &from;
  job.blend = item.blend;
  job.tone = Tone(item.colour);
  job.kind = item.smooth ? DrawJob::SMOOTH : DrawJob::NEAREST;
  if (from.width == 1 && from.height == 1) job.kind = DrawJob::FILL;
  job.upright = m.upright();
  job.vx = job.uy = 0;

  ClipRect touched;
  if (job.upright) {
    Side across, down;
    if (job.kind != DrawJob::FILL && keepsSize(m.a, from.width) && keepsSize(m.d, from.height)) {
      across = unscaledSide(m.a, m.tx, from.width, item.left, item.right);
      down = unscaledSide(m.d, m.ty, from.height, item.top, item.bottom);
      job.kind = m.a > 0 ? DrawJob::COPY : DrawJob::NEAREST;
    } else {
      across = scaledSide(m.a, m.tx, item.left, item.right);
      down = scaledSide(m.d, m.ty, item.top, item.bottom);
    }
    job.x0 = across.first, job.u0 = across.place, job.ux = across.step;
    job.y0 = down.first, job.v0 = down.place, job.vy = down.step;
    touched = {across.first, down.first, across.end, down.end};
  } else {
    if (job.kind == DrawJob::SMOOTH) {  // the edges of turned pictures fade out over one pixel, to avoid jagged lines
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

void DrawJob::draw(const ClipRect& within, Pixels& target) const {
  ClipRect touched = area.cut(within);
  if (touched.empty()) return;
  uint32_t colour = 0;
  if (kind == FILL) blendRow(&colour, from->data.data(), 1, tone, Blend::NORMAL);
  for (int y = touched.top; y < touched.bottom; ++y) {
    int begin = touched.left - x0, end = touched.right - x0;
    int64_t u = u0 + int64_t(y - y0) * uy, v = v0 + int64_t(y - y0) * vy;
    if (!upright) {
      narrow(u, ux, left, right, begin, end);
      narrow(v, vx, top, bottom, begin, end);
    }
    uint32_t* out = target.row(y) + x0;
    if (kind == FILL) {
      if (begin < end) fillRow(out + begin, colour, end - begin, blend);
      continue;
    }
    constexpr int RUN = 256;
    uint32_t fetched[RUN];
    for (int x = begin, count; x < end; x += count) {
      Walk at{int32_t(u + int64_t(x) * ux), int32_t(v + int64_t(x) * vx), ux, vx};
      const uint32_t* source = fetched;
      count = std::min(end - x, RUN);
      if (kind == COPY) {
        source = from->row(at.v >> 16) + (at.u >> 16);
        count = end - x;
      } else if (kind == NEAREST) {
        fetchNearest(fetched, *from, at, count);
      } else {
        fetchSmooth(fetched, *from, at, count, !upright);
      }
      blendRow(out + x, source, count, tone, blend);
    }
  }
}

void DrawJobs::sort(int height) {
  bands.resize(size_t(height + BAND_HEIGHT - 1) / BAND_HEIGHT);
  for (auto& band : bands) band.clear();
  for (auto& job : jobs)
    for (int i = job.area.top / BAND_HEIGHT; i <= (job.area.bottom - 1) / BAND_HEIGHT; ++i)
      bands[size_t(i)].push_back(&job);
}

DrawJobs& DrawJobs::shared() {
  static DrawJobs one;
  return one;
}
