#include "runtime/display/stage.h"

#include "runtime/time/loop.h"

Ref<Stage> Stage::getIns() { return Singleton::getInstanceOrCreate<Stage>(); }

void Stage::created() {
  Container::created();
  stage_ = this;
  sentSize_ = {stageWidth(), stageHeight()};
  Loop::at(Loop::INPUT).add(on<&Stage::frame>(this));
  Loop::at(Loop::RENDER).add(on<&Stage::notifyRender>(this));
}

Stage::~Stage() {
  eachBelow([](auto& node) { node->stage_ = nullptr; });  // some nodes may outlive the stage
}

void Stage::scaleMode(ScaleMode mode) { scaleMode_ = mode; }
void Stage::align(Align a) { align_ = a; }
void Stage::displayState(DisplayState state) { displayState_ = state; }
double Stage::stageWidth() const { return scaleMode_ == ScaleMode::NONE ? windowWidth_ : designSize.x; }
double Stage::stageHeight() const { return scaleMode_ == ScaleMode::NONE ? windowHeight_ : designSize.y; }

void Stage::windowSize(int width, int height) {
  windowWidth_ = std::max(width, 1);
  windowHeight_ = std::max(height, 1);
}

Matrix Stage::deviceMatrix() const { return fit(windowWidth_, windowHeight_); }

Matrix Stage::fit(int width, int height) const {
  Rect all{0, 0, stageWidth(), stageHeight()};
  if (scaleMode_ == ScaleMode::SHOW_ALL && !safeArea.empty()) all = safeArea;
  double scale = std::min(width / all.width, height / all.height);
  double restX = width - all.width * scale, restY = height - all.height * scale;
  bool left = align_ == Align::LEFT || align_ == Align::TOP_LEFT,
       top = align_ == Align::TOP || align_ == Align::TOP_LEFT;
  double atX = left ? 0 : align_ == Align::RIGHT ? restX : restX / 2;
  double atY = top ? 0 : align_ == Align::BOTTOM ? restY : restY / 2;
  // Rounds to whole pixels. This keeps the art sharp, and drawings that end at the edge of the screen cover its last
  // column.
  auto whole = [](double at) { return std::floor(at + 0.5 + 1e-6); };
  return {scale, 0, 0, scale, whole(atX - all.x * scale), whole(atY - all.y * scale)};
}

int Stage::frameSide(int ofWindow) const {
  if (quality == Quality::HIGH) return ofWindow;
  // With low quality, a frame has two thirds of the window's size. If the window is smaller than the design size, a
  // frame has two thirds of the design size, so that texts stay readable.
  constexpr double SHARE = 2 / 3.0;
  return int(std::ceil(ofWindow * std::min(1.0, SHARE * std::max(1.0, 1 / deviceMatrix().a))));
}

Rect Stage::seen() const { return deviceMatrix().inverse() * Rect{0, 0, double(windowWidth_), double(windowHeight_)}; }

Ref<Node> Stage::focus() const {
  auto node = focus_.lock();
  return node && node->stage() ? node : nullptr;
}

void Stage::focus(const Ref<Node>& node) {
  auto old = focus_.lock();
  if (old == node) return;
  focus_ = node;
  if (old) old->dispatchEvent(Event(Event::FOCUS_OUT, true));
  if (node && focus_.lock() == node) node->dispatchEvent(Event(Event::FOCUS_IN, true));
}

void Stage::requestRender() { renderRequested_ = true; }

void Stage::frame() {
  if (focus_.lock() && !focus()) focus(nullptr);  // the focused node has left the stage
  Point size{stageWidth(), stageHeight()};
  if (size == sentSize_) return;
  sentSize_ = size;
  dispatchEvent(Event::RESIZE);
}

void Stage::notifyRender() {
  if (!std::exchange(renderRequested_, false)) return;
  std::vector<Ref<Node>> listening;
  eachBelow([&](auto& node) {
    if (node->hasEventListener(Event::RENDER)) listening.push_back(node);
  });
  for (auto& node : listening)
    if (node->stage_) node->notify(Event::RENDER);
}

const DrawList& Stage::list() {
  int width = frameWidth(), height = frameHeight();
  list_.clear();
  draw(list_, {fit(width, height), {}, {0, 0, width, height}, Blend::NORMAL});
  return list_;
}

Ref<Bitmap> Stage::picture() {
  auto& frame = canvas_.draw(list(), frameWidth(), frameHeight());
  return make<Bitmap>(frame->width == windowWidth_ ? frame : canvas_.stretched(windowWidth_, windowHeight_));
}
