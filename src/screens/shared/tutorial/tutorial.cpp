#include "screens/shared/tutorial/tutorial.h"

#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/vu_event.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "runtime/core/lists.h"
#include "runtime/core/log.h"
#include "runtime/display/input.h"
#include "runtime/display/node_finder.h"
#include "story/story_panel.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/pop_center.h"

namespace {
constexpr int PATIENCE = 180;    // frames; the main menu's cord takes two seconds to come down
constexpr int BEFORE_MENUS = 2;  // and before the panels in which they lie
constexpr double STILL = 6;      // px that a target may sway before the pointer goes after it

Point middle(const Rect& r) { return {r.x + r.width / 2, r.y + r.height / 2}; }

bool onScreen(Point p) {
  return p.x > StageLocator::stageLeft() && p.x < StageLocator::stageRight() && p.y > StageLocator::stageTop() &&
         p.y < StageLocator::stageBottom();
}

// A cell that was scrolled out of its list still has a place.
bool maskedAway(const Node& node, Point p) {
  for (auto up = &node; up; up = up->parent())
    if (auto mask = up->mask(); mask && !mask->bounds(AppLayer::app().get()).contains(p)) return true;
  return false;
}

// A step counts as done when it shows. So who leaves in the middle may come back ahead of the quests that the lessons
// are about; they wait for them.
constexpr int HANDED_IN = 100;  // after all steps of a quest
constexpr struct {
  const char *step, *quest;
  int stage;
} WAITS[] = {{GMain::stackMon0, "1001001", HANDED_IN},
             {GMain::goXiehui3, "1001002", 1},
             {GMain::finishTaskB, "1001002", 2},
             {GMain::goWild1, "1001002", HANDED_IN}};

const char* awaitedQuest(std::string_view step) {  // null: the step is due
  auto turn = [](std::string_view id) { return std::ranges::find(GMain::Process, id); };
  for (auto& [from, quest, stage] : WAITS) {
    auto task = TaskCenter::getIns()->getProcessTask(quest);
    int reached = task ? task->step : under(Master->history->passTask, quest) ? HANDED_IN : 0;
    if (turn(step) >= turn(from) && reached < stage) return quest;
  }
  return nullptr;
}

const TutorialStep* currentRow(std::string_view step, const std::string& screen) {
  if (auto quest = awaitedQuest(step)) {
    auto task = TaskCenter::getIns()->getProcessTask(quest);
    return task && task->canFinish() ? TutorialStep::handIn(screen) : nullptr;
  }
  const TutorialStep* first = nullptr;
  if (!TeamCenter::getIns()->checkTeamVail()) first = TutorialStep::fillTeam(step, screen);
  if (!first && !MonsterCenter::getIns()->getMons(MonsterVo::GROWN, MonsterProcess::IN_STACK).empty())
    first = TutorialStep::takeHome(step, screen);
  return first ? first : TutorialStep::find(step, screen);
}
}  // namespace

std::string Tutorial::guide(BasePanel& screen, const Callback<>& again) {
  auto name = className(screen);
  std::string step = Master->history->guide_main;
  auto row = currentRow(step, name);
  if (!row) {
    auto way = TutorialStep::wayBack(step, name);
    if (way && getIns()->waysShown_.insert(way).second)
      getIns()->begin({refTo(&screen), {}, NodeFinder::nameOf(screen) + "/" + way->target, way->hint, way->glide});
    return {};
  }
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

void Tutorial::stopPointing() {
  auto tutorial = getIns();
  tutorial->hide();
  tutorial->pointer_ = {};
  EnterFrameDriver::getIns()->remove(on<&Tutorial::follow>(tutorial.get()));
  MobiTools::getIns()->removeEventListener(VuEvent::ANDROID_BACK, on<&Tutorial::holdBackKey>(tutorial.get()));
}

bool Tutorial::pointsOn(const BasePanel& screen) { return getIns()->pointer_.screen.lock().get() == &screen; }
bool Tutorial::holdsTaps() { return !getIns()->pointer_.screen.expired(); }

Tutorial::~Tutorial() {
  if (hasIns<GuideDriver>()) hide();
}

void Tutorial::begin(Pointer pointer) {
  hide();
  pointer_ = std::move(pointer);
  framesWithoutTarget_ = 0;
  EnterFrameDriver::getIns()->regist(on<&Tutorial::follow>(this));
  MobiTools::getIns()->addEventListener(VuEvent::ANDROID_BACK, on<&Tutorial::holdBackKey>(this), false, BEFORE_MENUS);
}

// Like a tap beside the pointer, the key does nothing: the step counts as done already, and would be skipped. Where the
// pointer shows the way back, the key goes it.
void Tutorial::holdBackKey(Event& key) {
  bool showsWayBack = pointer_.path.ends_with("/btn_close") || pointer_.path.ends_with("/btn_city");
  if (showsWayBack) return;
  if (PopCenter::getIns()->topPanel() == pointer_.screen.lock()) key.stopAll();
}

void Tutorial::follow() {
  auto screen = pointer_.screen.lock();
  bool tapped = shownAt_ && !GuideDriver::getIns()->targetRect();
  if (tapped || !screen || !screen->showing()) return stopPointing();
  if (PopCenter::getIns()->topPanel() != screen || !screen->childrenTakeTaps) return hide();

  auto target = pointer_.path.empty() ? pointer_.target.lock() : NodeFinder::find(pointer_.path);
  Rect place = target && NodeFinder::shows(*target) ? target->bounds(AppLayer::app().get()) : Rect{};
  if (place.empty() || !onScreen(middle(place)) || maskedAway(*target, middle(place))) {
    hide();
    if (++framesWithoutTarget_ < PATIENCE) return;
    logLine("【tutorial】 nothing to point at:", pointer_.path);
    return stopPointing();
  }
  // A black cover that lifts, or a request that is out, would take the tap, and the pointer would go all the same.
  if (!screen->contains(Input::targetAt(middle(place)).get())) return hide();
  Point now = middle(place), was = shownAt_ ? middle(*shownAt_) : Point{};
  if (shownAt_ && std::hypot(now.x - was.x, now.y - was.y) < STILL) return;
  GuideDriver::getIns()->guideRect(place, pointer_.hint, std::exchange(pointer_.glide, false));
  shownAt_ = place;
}

void Tutorial::hide() {
  if (std::exchange(shownAt_, std::nullopt)) GuideDriver::getIns()->curGuideComplete();
}
