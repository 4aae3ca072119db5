/*
 * Ties the tree of nodes to the window and the loop. At the loop's INPUT step the stage gives up a
 * focus that has left it and reports a changed size; at the RENDER step it notifies listening
 * nodes, if requestRender() was called. windowSize() only stores numbers, so the resize event
 * follows with the next frame(). Drawing starts with deviceMatrix(), which fits the design size
 * into the window unless the mode is NONE.
 */
#include "runtime/stage.h"

#include "runtime/loop.h"

Ref<Stage> Stage::getIns() { return Singleton::getInstanceOrCreate<Stage>(); }

void Stage::created() {
  Container::created();
  stage_ = this;
  // The starting size counts as known, so only a later change sends an event.
  sentSize_ = {stageWidth(), stageHeight()};
  Loop::at(Loop::INPUT).add(on<&Stage::frame>(this));
  Loop::at(Loop::RENDER).add(on<&Stage::notifyRender>(this));
}

Stage::~Stage() {
  eachBelow([](auto& node) { node->stage_ = nullptr; });  // some may live on elsewhere
}

void Stage::scaleMode(ScaleMode mode) { scaleMode_ = mode; }
void Stage::align(Align a) { align_ = a; }
void Stage::displayState(DisplayState state) { displayState_ = state; }
double Stage::stageWidth() const { return scaleMode_ == ScaleMode::NONE ? windowWidth_ : designSize.x; }
double Stage::stageHeight() const { return scaleMode_ == ScaleMode::NONE ? windowHeight_ : designSize.y; }

void Stage::windowSize(int width, int height) {
  // At least 1, so that the scale in deviceMatrix() can't become 0.
  windowWidth_ = std::max(width, 1);
  windowHeight_ = std::max(height, 1);
}

// The smaller ratio wins, so the whole design stays visible. A design of 1000×500 in a window of
// 1500×1000 gets the scale 1.5; 250 pixels of height remain, and centred it starts at y = 125.
Matrix Stage::deviceMatrix() const {
  if (scaleMode_ == ScaleMode::NONE) return {};
  double scale = std::min(windowWidth_ / designSize.x, windowHeight_ / designSize.y);
  double restX = windowWidth_ - designSize.x * scale, restY = windowHeight_ - designSize.y * scale;
  bool left = align_ == Align::LEFT || align_ == Align::TOP_LEFT,
       top = align_ == Align::TOP || align_ == Align::TOP_LEFT;
  double atX = left ? 0 : align_ == Align::RIGHT ? restX : restX / 2;
  double atY = top ? 0 : align_ == Align::BOTTOM ? restY : restY / 2;
  return {scale, 0, 0, scale, std::floor(atX), std::floor(atY)};  // whole pixels keep the art sharp
}

Ref<Node> Stage::focus() const {
  auto node = focus_.lock();
  return node && node->stage() ? node : nullptr;
}

void Stage::focus(const Ref<Node>& node) {
  auto old = focus_.lock();
  if (old == node) return;
  focus_ = node;
  if (old) old->dispatchEvent(Event(Event::FOCUS_OUT, true));
  // A listener of FOCUS_OUT may have moved the focus elsewhere; that inner call has then sent its
  // own FOCUS_IN.
  if (node && focus_.lock() == node) node->dispatchEvent(Event(Event::FOCUS_IN, true));
}

void Stage::requestRender() { renderRequested_ = true; }

void Stage::frame() {
  if (focus_.lock() && !focus()) focus(nullptr);  // it has left the stage
  Point size{stageWidth(), stageHeight()};
  if (size == sentSize_) return;
  sentSize_ = size;
  dispatchEvent(Event::RESIZE);
}

void Stage::notifyRender() {
  // Cleared before the listeners run, so a request made by one of them holds for the next pass.
  if (!std::exchange(renderRequested_, false)) return;
  // Collected first, because listeners may change the tree. The references keep the nodes alive,
  // and those taken off the stage meanwhile are skipped.
  std::vector<Ref<Node>> listening;
  eachBelow([&](auto& node) {
    if (node->hasEventListener(Event::RENDER)) listening.push_back(node);
  });
  for (auto& node : listening)
    if (node->stage_) node->notify(Event::RENDER);
}

const DrawList& Stage::list() {
  ClipRect all{0, 0, windowWidth_, windowHeight_};
  list_.clear();
  draw(list_, {deviceMatrix(), {}, all, Blend::NORMAL});
  return list_;
}

Ref<Bitmap> Stage::picture() { return make<Bitmap>(canvas_.draw(list(), windowWidth_, windowHeight_)); }
