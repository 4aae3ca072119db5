#include "screens/shared/tutorial/tutorial.h"

#include "framework/device/mobi_event.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/enter_frame_driver.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/history_vo.h"
#include "runtime/core/log.h"
#include "runtime/display/input.h"
#include "runtime/display/node_finder.h"
#include "story/story_panel.h"
#include "ui/controls/vu_list_item.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/pop_center.h"

namespace {
// Number of frames after which a pointer without a target is removed. The cord of the main menu needs two seconds to
// fall.
constexpr int MAX_FRAMES_WITHOUT_TARGET = 180;
constexpr double MIN_TARGET_MOVE = 6;  // px by which a target may move before the pointer follows it

Point middle(const Rect& r) { return {r.x + r.width / 2, r.y + r.height / 2}; }

bool onScreen(Point p) {
  return p.x > StageLocator::stageLeft() && p.x < StageLocator::stageRight() && p.y > StageLocator::stageTop() &&
         p.y < StageLocator::stageBottom();
}

// Returns the node that handles taps on the target. If the target is part of a list's cell that handles taps, returns
// the cell.
Ref<Container> tapReceiver(const Ref<Node>& target) {
  for (Node* up = target.get(); up; up = up->parent())
    if (dynamic_cast<VuListItem*>(up) && up->hasEventListener(MobiEvent::CLICK())) return refTo(up->asContainer());
  auto own = target->asContainer();
  return refTo(own ? own : target->parent());
}
}  // namespace

std::string Tutorial::guide(BasePanel& screen, const Callback<>& again) {
  std::string step = Master->history->guide_main;
  auto row = TutorialStep::find(step, className(screen));
  if (!row) return {};
  if (row->end != TutorialStep::OPEN) GuideCenter::getIns()->fin(step, row->end == TutorialStep::SAVED);
  if (*row->target)
    getIns()->begin({refTo(&screen), {}, NodeFinder::nameOf(screen) + "/" + row->target, row->hint, row->glide});
  if (*row->story) {
    stopPointing();
    StoryPanel::getIns()->start(
        row->story, again ? again : on<&Tutorial::storyEnded>(getIns().get(), Weak<BasePanel>(refTo(&screen))));
  }
  return step;
}

void Tutorial::storyEnded(const Weak<BasePanel>& screen) {
  if (auto panel = screen.lock(); panel && panel->showing()) guide(*panel);
}

void Tutorial::point(BasePanel& screen, const Ref<Node>& target, const std::string& hint, bool glide) {
  getIns()->begin({refTo(&screen), target, {}, hint, glide});
}

bool Tutorial::pointing() { return GuideDriver::getIns()->targetRect(); }

void Tutorial::stopPointing() {
  auto tutorial = getIns();
  tutorial->hide();
  tutorial->pointer_ = {};
  EnterFrameDriver::getIns()->remove(on<&Tutorial::follow>(tutorial.get()));
}

Tutorial::~Tutorial() {
  if (hasIns<GuideDriver>()) hide();
}

void Tutorial::begin(Pointer pointer) {
  hide();
  pointer_ = std::move(pointer);
  framesWithoutTarget_ = 0;
  EnterFrameDriver::getIns()->regist(on<&Tutorial::follow>(this));
}

void Tutorial::follow() {
  auto screen = pointer_.screen.lock();
  bool tapped = shownAt_ && !GuideDriver::getIns()->targetRect();
  if (tapped || !screen || !screen->showing()) return stopPointing();
  if (PopCenter::getIns()->topPanel() != screen || !screen->childrenTakeTaps) return hide();

  auto target = pointer_.path.empty() ? pointer_.target.lock() : NodeFinder::find(pointer_.path);
  if (!target || !NodeFinder::shows(*target)) {
    hide();
    if (++framesWithoutTarget_ < MAX_FRAMES_WITHOUT_TARGET) return;
    noteLine("【tutorial】 nothing to point at:", pointer_.path);
    return stopPointing();
  }
  framesWithoutTarget_ = 0;
  Rect place = target->bounds(AppLayer::app().get());
  Point now = middle(place), was = shownAt_ ? middle(*shownAt_) : Point{};
  auto node = tapReceiver(target);
  // Hides the pointer if a tap wouldn't reach the target, because it is covered or has been scrolled out of its list.
  if (!onScreen(now) || !node->contains(Input::targetAt(now).get())) return hide();
  auto guide = GuideDriver::getIns();
  if (!shownAt_ || std::hypot(now.x - was.x, now.y - was.y) >= MIN_TARGET_MOVE) {
    guide->guideRect(place, pointer_.hint, std::exchange(pointer_.glide, false));
    shownAt_ = place;
  }
  guide->aim(node);  // repeated in each frame, because a list may show the target in another cell after scrolling
}

void Tutorial::hide() {
  if (std::exchange(shownAt_, std::nullopt)) GuideDriver::getIns()->curGuideComplete();
}
