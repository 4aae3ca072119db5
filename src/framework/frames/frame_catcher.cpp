#include "framework/frames/frame_catcher.h"

#include "framework/display/sorter.h"
#include "framework/frames/art_frames.h"
#include "runtime/core/log.h"
#include "runtime/display/clip.h"
#include "runtime/display/stage.h"

namespace {
// Frames have the density of the screen, so that they can be copied to it pixel by pixel.
double screenDensity() {
  constexpr double LEAST = 0.5, MOST = 2.5;  // above MOST, frames would take more memory without looking better
  return std::clamp(Stage::getIns()->frameScale(), LEAST, MOST);
}

double reach(const Node& node, double Glow::*glow, double Blur::*blur, double DropShadow::*shadow) {
  double most = 0;
  for (auto& filter : node.filters()) {
    if (auto f = std::get_if<Glow>(&filter)) most = std::max(most, f->*glow);
    if (auto f = std::get_if<Blur>(&filter)) most = std::max(most, f->*blur);
    if (auto f = std::get_if<DropShadow>(&filter)) most = std::max(most, f->*shadow);
  }
  return most;
}

Ref<BitFrame> take(const Ref<Node>& node, double density = screenDensity()) {
  Point corner;
  auto bitmap = Bitmap::of(node, density, corner);
  Rect box = node->bounds(node.get());
  Point area{box.x - reach(*node, &Glow::blurX, &Blur::blurX, &DropShadow::blurX),
             box.y - reach(*node, &Glow::blurY, &Blur::blurY, &DropShadow::blurY)};
  if (!bitmap) {  // nothing is visible, but the frame still gets the size of the invisible shapes
    constexpr double LEAST = 2, MOST = 2048;
    auto side = [&](double size) { return int(std::clamp(std::ceil(size), LEAST, MOST)); };
    return make<BitFrame>(make<Bitmap>(side(box.width), side(box.height), true, 0), area.x, area.y);
  }
  // The offset of a frame is the corner of the area that contains the art, moved by the transparent border in whole
  // pixels.
  auto offset = [](double seen, double from) { return from + std::round(seen - from); };
  auto frame = make<BitFrame>(bitmap, offset(corner.x, area.x), offset(corner.y, area.y));
  frame->place = corner;
  return frame;
}

Ref<FrameCollector> takeAll(const Ref<Clip>& clip, const std::function<Ref<BitFrame>()>& takeOne) {
  int count = clip->totalFrames();
  clip->gotoAndStop(1);
  auto frames = make<FrameCollector>(count);
  for (int i = 0; i < count; ++i) {
    auto frame = takeOne();
    if (auto last = frames->get(i - 1); last && frame->bitmapData->equals(*last->bitmapData)) {
      frame->bitmapData->free();
      frame->bitmapData = last->bitmapData;
    }
    frames->set(i, frame);
    FrameCatcher::step(*clip);
  }
  for (auto& label : clip->labels())
    if (auto frame = frames->get(label.frame - 1)) frame->label = label.name;
  return frames;
}
}  // namespace

Ref<BitFrame> FrameCatcher::catchFrame(const Ref<Node>& disobj) {
  if (disobj->rotation == 0) return take(disobj);
  auto parent = refTo(disobj->parent());
  double x = std::exchange(disobj->x, 0), y = std::exchange(disobj->y, 0);
  auto holder = make<Container>();
  holder->addChild(disobj);
  auto frame = take(holder);
  holder->removeChild(disobj);
  if (parent) parent->addChild(disobj);
  disobj->x = x;
  disobj->y = y;
  return frame;
}

Ref<FrameCollector> FrameCatcher::catchFrameCollector(const Ref<Clip>& clip) {
  if (!clip) {
    logLine("[FrameCatcher] can't take frames from a clip that is null");
    return nullptr;
  }
  return takeAll(clip, [&] { return catchFrame(clip); });
}

Ref<FrameCollector> FrameCatcher::catchArt(const Ref<const ArtClass>& art) {
  constexpr double MOST_PIXELS = 1'500'000;  // limit for all frames of a movie
  // If the frames would exceed this limit, they get this share of the screen's density, and MovieView plays the drawing
  // instead of them.
  constexpr double COARSE = 0.35;
  auto clip = make<Clip>(art);
  double area = 0, density = screenDensity();
  for (int i = 0; i < clip->totalFrames(); ++i, step(*clip)) {
    Rect box = clip->bounds(clip.get());
    area += box.width * box.height;
  }
  if (clip->totalFrames() > 1 && area * density * density > MOST_PIXELS)
    density = std::min(density * COARSE, std::sqrt(MOST_PIXELS / area));
  clip = make<Clip>(art);
  return make<ArtFrames>(*takeAll(clip, [&] { return take(clip, density); }), art);
}

void FrameCatcher::step(Clip& clip) {
  auto nested = Searcher::searchChild<Clip>(clip);
  clip.nextFrame();
  for (auto& inner : nested)
    if (inner->isPlaying()) inner->gotoAndPlay(inner->currentFrame() + 1);
}

Ref<FrameCollector> FrameCatcher::catchRotationCache(const Ref<Node>& dis, int num) {
  if (!dis) throw std::runtime_error("[catchRotationCache]目标不是可以绘制的对象");
  double was = std::trunc(dis->rotation), step = 360.0 / num;
  auto frames = make<FrameCollector>(num);
  for (int i = 0; i < num; ++i) {
    dis->rotation = i * step;
    frames->set(i, catchFrame(dis));
  }
  dis->rotation = was;
  return frames;
}
