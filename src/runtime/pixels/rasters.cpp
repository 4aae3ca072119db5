#include "runtime/pixels/rasters.h"

#include <algorithm>
#include <list>

#include "runtime/pixels/colour.h"
#include "runtime/pixels/spares.h"
#include "runtime/time/loop.h"

namespace {
struct Seen {  // the pixels of a drawing at one scale
  double scaleX, scaleY;
  Picture picture;
  uint32_t used;
};

struct Facts {
  size_t number = 0;  // position in the order in which drawings were first used
  Weak<const Drawing> drawing;
  std::optional<Rect> bounds, outline;
  std::optional<Picture> plain;
  Ref<const Drawing> solid;
  std::optional<bool> shows;
  std::list<Seen> rasters;
  struct Stretched {
    Rect middle;
    double growX, growY;
    Weak<const Drawing> result;
  };
  std::vector<Stretched> stretched;
};

struct Known {
  std::unordered_map<const Drawing*, Facts> all;
  size_t bytes = 0, tidyAt = 256, count = 0;
  size_t made = 0;  // pixels made in the frame at `time`
  uint32_t time = 0;
};
Known& known() {
  static Known one;
  return one;
}

// The size of the pixels, also while they are freed.
size_t bytesOf(const Picture& picture) { return size_t(picture.pixels->width) * size_t(picture.pixels->height) * 4; }

void forget(Facts& facts) {
  for (auto& raster : facts.rasters) known().bytes -= bytesOf(raster.picture);
  facts.rasters.clear();
}

Facts& factsOf(const Ref<const Drawing>& drawing) {
  auto& k = known();
  if (k.all.size() > k.tidyAt) {
    for (auto at = k.all.begin(); at != k.all.end();)
      if (at->second.drawing.expired()) {
        forget(at->second);
        at = k.all.erase(at);
      } else {
        ++at;
      }
    k.tidyAt = std::max<size_t>(256, k.all.size() * 2);
  }
  auto& facts = k.all[drawing.get()];
  // Resets the entry if it is new, or if it belongs to a freed drawing that had the same address.
  if (facts.drawing.owner_before(drawing) || drawing.owner_before(facts.drawing)) {
    forget(facts);
    facts = {};
    facts.number = ++k.count;
    facts.drawing = drawing;
  }
  return facts;
}

void listRasters(std::vector<Spare>& into) {
  std::vector<Facts*> all;  // sorted by number, not by address, so that the same pixels are freed in every run
  for (auto& [_, facts] : known().all) all.push_back(&facts);
  std::ranges::sort(all, {}, &Facts::number);
  for (auto facts : all)
    for (auto at = facts->rasters.begin(); at != facts->rasters.end(); ++at)
      into.push_back({at->used, at->picture.pixels->memory(), [&rasters = facts->rasters, at] {
                        known().bytes -= bytesOf(at->picture);
                        rasters.erase(at);
                      }});
}
const Spares::CacheRegistration rasterCache(listRasters);

// Plain rectangles, such as dimmed backgrounds, need only one pixel.
std::optional<Picture> plain(const Drawing& drawing) {
  if (drawing.outlines.size() != 1) return {};
  auto& o = drawing.outlines[0];
  if (!o.path.isRect() || o.fill.kind != Paint::SOLID || o.stroke.kind != Paint::NONE || o.matrix.b != 0 ||
      o.matrix.c != 0)
    return {};
  auto alpha = uint32_t(std::clamp(o.opacity * o.fill.opacity, 0.0, 1.0) * 255 + 0.5);
  auto pixel = std::make_shared<Pixels>(1, 1);
  pixel->data[0] = premultiplied(alpha << 24 | (o.fill.rgb & 0xFFFFFF));
  Rect box = drawing.outline();
  return Picture{pixel, {box.width, 0, 0, box.height, box.x, box.y}};
}

bool visible(const Outline& o) {
  auto paints = [](const Paint& p) {
    return p.kind != Paint::NONE && p.opacity > 0 &&
           (p.kind == Paint::SOLID ||
            std::any_of(p.stops.begin(), p.stops.end(), [](auto& stop) { return stop.opacity > 0; }));
  };
  return o.opacity > 0 && (paints(o.fill) || paints(o.stroke));
}

// True for glows, beams and veils: drawings that consist only of partly transparent gradients.
bool isLight(const Drawing& drawing) {
  return std::ranges::all_of(drawing.outlines, [](const Outline& o) {
    return o.layer == Outline::NO_LAYER && o.stroke.kind == Paint::NONE &&
           std::ranges::any_of(o.fill.stops, [](auto& stop) { return stop.opacity < 1; });
  });
}

// Rounds a scale to a power of two, so that similar scales share their pixels. The pixels are enlarged by at most a
// quarter.
double step(double scale) { return std::exp2(std::ceil(std::log2(scale / 1.25))); }
}  // namespace

size_t Rasters::bytes() { return known().bytes; }

bool Rasters::busy() {
  constexpr size_t MUCH = 250'000;
  return known().time == clockMs() && known().made > MUCH;
}

Rect Rasters::bounds(const Ref<const Drawing>& drawing, bool strokes) {
  auto& facts = factsOf(drawing);
  auto& box = strokes ? facts.bounds : facts.outline;
  if (!box) box = strokes ? drawing->bounds() : drawing->outline();
  return *box;
}

Picture Rasters::picture(const Ref<const Drawing>& drawing, double scaleX, double scaleY, bool upright) {
  auto& facts = factsOf(drawing);
  if (!facts.shows) {
    facts.plain = plain(*drawing);
    facts.shows = std::any_of(drawing->outlines.begin(), drawing->outlines.end(), visible);
  }
  if (!*facts.shows) return {};
  Rect box = bounds(drawing, true);
  double width = box.width, height = box.height;
  constexpr double THIN = 3;  // device pixels; thinner rectangles need soft edges
  if (facts.plain && upright && width * scaleX >= THIN && height * scaleY >= THIN) return *facts.plain;

  constexpr double WIDE = 400'000;  // device pixels; larger glows and beams look the same with a quarter of the pixels
  if (width * scaleX * height * scaleY > WIDE && isLight(*drawing)) scaleX /= 2, scaleY /= 2;

  int inUse = 0;
  auto find = [&]() -> Seen* {
    for (auto& one : facts.rasters) {
      // If the difference over the whole size is less than a quarter pixel, it isn't visible, and the pixels are copied
      // one by one.
      if (std::abs(one.scaleX - scaleX) * width < 0.25 && std::abs(one.scaleY - scaleY) * height < 0.25) {
        one.used = clockMs();
        return &one;
      }
      inUse += one.used == clockMs();
    }
    return nullptr;
  };
  if (auto one = find()) return one->picture;
  constexpr int MANY = 12;
  if (inUse >= MANY) {
    scaleX = step(scaleX), scaleY = step(scaleY);
    if (auto one = find()) return one->picture;
  }
  Seen fresh{scaleX, scaleY, rasterise(drawing, scaleX, scaleY), clockMs()};
  auto& k = known();
  k.bytes += bytesOf(fresh.picture);
  k.made = (k.time == clockMs() ? k.made : 0) + bytesOf(fresh.picture) / 4;
  k.time = clockMs();
  facts.rasters.push_front(fresh);
  return fresh.picture;
}

Ref<const Drawing> Rasters::solid(const Ref<const Drawing>& drawing) {
  auto& facts = factsOf(drawing);
  if (facts.solid) return facts.solid;
  auto solid = std::make_shared<Drawing>(*drawing);
  for (auto& o : solid->outlines) {
    o.opacity = 1;
    for (auto paint : {&o.fill, &o.stroke})
      if (paint->kind != Paint::NONE) *paint = Paint::solid(0);
  }
  return facts.solid = solid;
}

Ref<const Drawing> Rasters::stretched(const Ref<const Drawing>& drawing, const Rect& middle, double growX,
                                      double growY) {
  Rect box = bounds(drawing, true);
  auto& results = factsOf(drawing).stretched;
  std::erase_if(results, [](auto& one) { return one.result.expired(); });
  for (auto& one : results)
    if (one.middle == middle && one.growX == growX && one.growY == growY) return one.result.lock();

  Stretch x(box.x, box.right(), middle.x, middle.right(), growX);
  Stretch y(box.y, box.bottom(), middle.y, middle.bottom(), growY);
  auto result = std::make_shared<Drawing>(*drawing);
  for (auto& o : result->outlines) {
    Matrix back = o.matrix.inverse();
    Rect was = o.matrix * o.path.bounds();
    for (auto& p : o.path.points) {
      Point at = o.matrix * p;
      p = back * Point{x(at.x), y(at.y)};
    }
    // Gradients stretch together with what they fill.
    double sx = was.width > 0 ? (x(was.right()) - x(was.x)) / was.width : 1;
    double sy = was.height > 0 ? (y(was.bottom()) - y(was.y)) / was.height : 1;
    Matrix along{sx, 0, 0, sy, x(was.x) - was.x * sx, y(was.y) - was.y * sy};
    for (auto paint : {&o.fill, &o.stroke}) paint->matrix = back * along * o.matrix * paint->matrix;
  }
  results.push_back({middle, growX, growY, result});
  return result;
}

Stretch::Stretch(double low, double high, double middleLow, double middleHigh, double grow) {
  double from = std::clamp(middleLow, low, high), to = std::clamp(middleHigh, from, high);
  double edges = (from - low) + (high - to), size = (high - low) * grow;
  double keep = edges > size ? size / edges : 1;  // if the new size has no room for both edges, they shrink
  before_ = {low, from, to, high};
  after_ = {low * grow, low * grow + (from - low) * keep, high * grow - (high - to) * keep, high * grow};
}

double Stretch::map(double at, const Edges& from, const Edges& to) {
  if (at <= from[0]) return to[0] + at - from[0];
  for (size_t i = 1; i < from.size(); ++i)
    if (at < from[i]) return to[i - 1] + (at - from[i - 1]) * (to[i] - to[i - 1]) / (from[i] - from[i - 1]);
  return to[3] + at - from[3];
}

Point Zoom::at(double scaleX, double scaleY) {
  // The number of frames without a change after which the scale counts as final. One frame isn't enough, because some
  // timelines don't move a node in every frame.
  constexpr int REST = 4;
  Point now{scaleX, scaleY};
  auto near = [](double a, double b) { return std::abs(a - b) < 1e-6 * b; };
  still_ = near(last_.x, now.x) && near(last_.y, now.y) ? std::min(still_ + 1, REST) : 0;
  last_ = now;
  bool same = near(shown_.x, now.x) && near(shown_.y, now.y);
  bool large = now.x > shown_.x * 1.25 || now.y > shown_.y * 1.25;
  if (shown_.x == 0)
    shown_ = now;
  else if (!same && (large || still_ == REST) && !Rasters::busy())
    shown_ = still_ == REST ? now : Point{step(now.x), step(now.y)};
  return shown_;
}
