// Masks and filters. Masked or filtered content is first drawn as a separate picture, which is kept until its draw list
// changes.
#include "runtime/display/node_extras.h"
#include "runtime/pixels/filters.h"
#include "runtime/pixels/render.h"

namespace {
// If the mask is an upright rectangle, narrows `clip` to it and returns true. Then no separate picture is needed.
bool narrows(const DrawList& mask, ClipRect& clip) {
  if (mask.items.empty()) {
    clip = {};
    return true;
  }
  auto& i = mask.items[0];
  if (mask.items.size() > 1 || i.pixels->width * i.pixels->height > 1 ||
      !Matrix{i.a, i.b, i.c, i.d, i.tx, i.ty}.upright())
    return false;
  // A pixel belongs to the area if its centre is inside.
  auto edge = [](float at) { return int(std::ceil(at - 0.5f)); };
  float right = i.tx + i.a, bottom = i.ty + i.d;
  clip = clip.cut({edge(std::min(i.tx, right)), edge(std::min(i.ty, bottom)), edge(std::max(i.tx, right)),
                   edge(std::max(i.ty, bottom))});
  return true;
}

// Multiplies each pixel by the mask's alpha.
void cutOut(Pixels& picture, const Pixels& mask) {
  for (size_t i = 0; i < picture.data.size(); ++i) {
    uint32_t cover = mask.data[i] >> 24, c = picture.data[i], out = 0;
    for (int shift : {0, 8, 16, 24}) out |= ((c >> shift & 255) * cover + 127) / 255 << shift;
    picture.data[i] = out;
  }
}
}  // namespace

void Node::Extras::Drawn::renew(DrawList content, DrawList* shape, const std::vector<Filter>& by, Point at,
                                int border) {
  static const DrawList NONE;
  if (pixels && content == list && (shape ? *shape : NONE) == maskList && by == filters && at == scale) return;
  ClipRect box = content.extent();
  if (shape) box = box.cut(shape->extent());
  list = content, maskList = shape ? *shape : NONE, filters = by, scale = at;
  box = {box.left - border, box.top - border, box.right + border, box.bottom + border};
  pixels = std::make_shared<Pixels>(box.right - box.left, box.bottom - box.top);
  origin = {double(box.left), double(box.top)};
  content.shift(-box.left, -box.top);
  render(content, *pixels);
  if (shape) {
    Pixels cover(pixels->width, pixels->height);
    shape->shift(-box.left, -box.top);
    render(*shape, cover);
    cutOut(*pixels, cover);
  }
  for (auto& filter : filters) apply(filter, *pixels, scale);
  pixels->changed();
}

void Node::drawWithEffects(DrawList& list, const Pose& above) {
  Pose pose = above;
  auto clip = mask();
  Matrix toMask = clip ? stageMatrix().inverse() * clip->stageMatrix() : Matrix();
  if (clip && filters().empty()) {
    DrawList shape;
    Pose as{.matrix = pose.matrix * toMask, .colour = {}, .clip = pose.clip, .mask = true, .still = pose.still};
    clip->drawContent(shape, as);
    if (narrows(shape, pose.clip)) clip = nullptr;
    if (pose.clip.empty()) return;
  }
  if (!clip && filters().empty()) return drawContent(list, pose);
  if (pose.matrix.determinant() == 0) return;

  // Drawn in the node's own space and without its colour, so that the picture needn't change when the node is moved,
  // rotated or faded.
  if (!extras_->drawn) extras_->drawn = std::make_unique<Extras::Drawn>();
  auto& drawn = *extras_->drawn;
  Point scale{std::hypot(pose.matrix.a, pose.matrix.b), std::hypot(pose.matrix.c, pose.matrix.d)};
  if (!pose.still) scale = drawn.zoom.at(scale.x, scale.y);
  Matrix place{1 / scale.x, 0, 0, 1 / scale.y, 0, 0};
  int border = 1;
  for (auto& filter : filters()) border += reach(filter, scale);

  // The visible part, rounded to steps, so that a large area isn't drawn again for each pixel by which it is scrolled.
  constexpr double STEP = 256;
  Rect seen = (pose.matrix * place).inverse() * Rect{double(pose.clip.left), double(pose.clip.top),
                                                     double(pose.clip.right - pose.clip.left),
                                                     double(pose.clip.bottom - pose.clip.top)};
  seen = seen.grown(border);
  auto down = [](double at) { return int(std::floor(std::clamp(at, -1e6, 1e6) / STEP) * STEP); };
  Pose own{.matrix = {scale.x, 0, 0, scale.y, 0, 0},
           .colour = {},
           .clip = {down(seen.x), down(seen.y), down(seen.right()) + int(STEP), down(seen.bottom()) + int(STEP)},
           .still = pose.still};
  DrawList content, shape;
  drawContent(content, own);
  if (clip) {
    own.matrix = own.matrix * toMask;
    own.mask = true;
    clip->drawContent(shape, own);
  }
  drawn.renew(std::move(content), clip ? &shape : nullptr, filters(), scale, border);
  place = place * Matrix{1, 0, 0, 1, drawn.origin.x, drawn.origin.y};
  list.add(*drawn.pixels, place, pose);
}
