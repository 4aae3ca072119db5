#include "ui/hints/guide_driver.h"

#include "framework/device/mobi_event.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "runtime/core/log.h"
#include "runtime/display/input.h"
#include "runtime/time/tween.h"
#include "ui/hints/guide_movie.h"

namespace {
constexpr int BEFORE_ALL_OTHERS = 2147483646;
}  // namespace

Ref<GuideDriver> GuideDriver::getIns() { return getInstanceOrCreate<GuideDriver>(); }

void GuideDriver::created() {
  Singleton::created();
  startUp();
}

void GuideDriver::startUp(const std::string& guideIconUI) {
  guideIconContainer = AppLayer::app()->LAYER_MOUSE;
  guideMovContainer = AppLayer::app()->LAYER_AD;
  guideIcon = FF::getMC(guideIconUI);
  if (!guideIcon) guideIcon = make<Clip>();  // taps are guided even without the picture
  guideIcon->stop();
}

void GuideDriver::guideRect(Rect rect, const std::string& tipui, bool moveTo, double areaScale) {
  constexpr double HAND_WIDTH = 90;
  Point centre{rect.x + rect.width / 2, rect.y + rect.height / 2};
  if (!tipui.empty()) {
    Director::removeMovie(std::exchange(guideTipIcon, FF::getMC(tipui)));
    if (guideTipIcon) {
      guideTipIcon->x = centre.x;
      guideTipIcon->y = centre.y;
      guideIconContainer->addChild(guideTipIcon);
    }
  }
  guideIcon->scaleX =
      centre.x > StageLocator::stageRight() - HAND_WIDTH ? -1 : 1;  // at the right edge, the hand comes from the left
  guideIcon->play();
  // A step is started again if its target sways. If the hand is still gliding then, it glides on instead of jumping to
  // the new place.
  bool underWay = active_ && move_ && move_->running();
  retween(move_, guideIcon, moveTo ? 1 : underWay ? 0.3 : 0, {To::x(centre.x), To::y(centre.y)});
  guideIconContainer->addChild(guideIcon);
  target_ = {centre.x - rect.width * areaScale / 2, centre.y - rect.height * areaScale / 2, rect.width * areaScale,
             rect.height * areaScale};
  node_ = nullptr;
  active_ = true;
  StageDriver::stage()->addEventListener(MobiEvent::CLICK(), on<&GuideDriver::filter>(this), true, BEFORE_ALL_OTHERS);
}

void GuideDriver::guideDisplay(const Ref<Node>& display, const std::string& tipui, bool moveTo, int addX, int addY,
                               int floatX, int floatY) {
  if (!display) throw std::invalid_argument("guideDisplay对象为null");
  Rect r = display->bounds(AppLayer::app().get());
  guideRect({r.x - addX + floatX, r.y - addY + floatY, r.width + addX, r.height + addY}, tipui, moveTo);
}

// Returns true if the tap reaches the target. If the step has a node, the first touch must be on the target, too:
// buttons react only to the first touch, so a tap has no effect while a thumb rests elsewhere on the screen.
bool GuideDriver::hits(const PointerEvent& tap, const Node* tapped) const {
  if (!target_.contains({tap.stageX, tap.stageY})) return false;
  return !node_ || (target_.contains(Input::pointer()) && node_->contains(tapped));
}

bool GuideDriver::swallows(const PointerEvent& tap, const Node* tapped) {
  if (!hasIns<GuideDriver>()) return false;
  auto guide = getIns();
  return guide->active_ && !guide->traceMode && !guide->hits(tap, tapped);
}

// Receives all taps before their targets. After a tap elsewhere, the pointer moves from there to the target, because a
// tap without any response would look like a frozen game. A tap on the target first ends the step. The target's own
// handler runs after that, and may begin the next step.
void GuideDriver::filter(PointerEvent& event) {
  if (swallows(event, dynamic_cast<Node*>(event.target))) {
    guideIcon->x = event.stageX;
    guideIcon->y = event.stageY;
    retween(move_, guideIcon, 0.5, {To::x(target_.x + target_.width / 2), To::y(target_.y + target_.height / 2)});
    return event.stopAll();
  }
  noteLine("bingo!");
  curGuideComplete();
}

void GuideDriver::curGuideComplete() {
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&GuideDriver::filter>(this), true);
  Director::removeMovie(guideIcon);
  Director::removeMovie(std::exchange(guideTipIcon, nullptr));
  active_ = false;
  node_ = nullptr;
}

void GuideDriver::addGuideMovie(const std::string& type, const Callback<>& onComplete) {
  auto movie = make<GuideMovie>(type);
  guideMovContainer->addChild(movie);
  movie->start(onComplete);
}
