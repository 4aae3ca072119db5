/*
 * Fills the hatchery's drawing with views and keeps them in step with the keeper's data. created()
 * builds the slots, then the monsters and hens, and subscribes to the events for new slots and
 * monsters. Drags that begin on a nest arrive as events and are passed to glide_, which also does
 * the scrolling for showFirstSlot() and showUnseen().
 */
#include "screens/farm/stack_ground.h"

#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/pointer.h"
#include "framework/maths/random.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/farm/stack_view.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "runtime/display/stage.h"
#include "screens/shared/places/drag_glide.h"
#include "ui/popups/alert.h"

namespace {
constexpr int HEN = 997001, MOST_HENS = 20;

Ref<StackVo> stackAt(int position) { return firstWith(Master->stacks, position, &StackVo::position); }
}  // namespace

void StackGround::created() {
  FarmGround::created();
  auto art = FF::getMC("ui.StackGroundUI1");
  lay(art);
  auto points = Pointer::pickUpPoint(art);
  // The points are numbered from 0, and the first missing number ends the loop. A position without
  // a StackVo is added too, so that the index in stacks equals the position, as addStackHandler()
  // needs.
  for (int position = 0; points.contains("point_" + std::to_string(position)); ++position) {
    groundArea->stackPoints[position] = points["point_" + std::to_string(position)];
    groundArea->addStackByVo(stackAt(position), position);
  }
  for (auto& mon : StackCenter::getIns()->getStackMonsters()) groundArea->addStackMonsterByVo(mon);
  for (int i = 0; i < std::min(Master->history->numChicken, MOST_HENS); ++i) {
    auto hen = make<MonsterVo>(HEN);
    hen->setLocalMode(2);
    groundArea->addStackMonsterByVo(hen, true);
  }
  groundArea->addEventListener(QELEvent::STACK_DRAG, on<&DragGlide::startDrag>(glide_.get()));
  groundArea->addEventListener(QELEvent::STACK_DRAG_OVER, on<&StackGround::dragOverHandler>(this));
  groundArea->addEventListener(StackView::CHOOSING, on<&StackGround::pause>(this));
  groundArea->addEventListener(StackView::CHOSEN, on<&StackGround::resume>(this));
  QELEvent::STACK_ADD.subscribe(on<&StackGround::addStackHandler>(this));
  QELEvent::MONSTER_ADD_STACK.subscribe(on<&StackGround::addMonsterHandler>(this));
}

void StackGround::draglock(bool locked) {
  glide_->locked = locked;
  for (auto& mon : groundArea->monsters)
    if (!mon->isEnviroment) mon->tappable(!locked);  // a hatchling in front of its nest would intercept the nest's taps
}

Ref<StackView> StackGround::showFirstSlot() {
  auto view = firstWith(groundArea->stacks, true, [](auto& one) { return one->vo != nullptr; });
  if (!view) return nullptr;
  Rect slot = view->bounds(this);
  Point middle{slot.x + slot.width / 2, slot.y + slot.height / 2};
  if (!Stage::getIns()->seen().contains(stageMatrix() * middle)) glide_->centreOn(middle);
  return view;
}

bool StackGround::showUnseen() {
  // Fits a speed that is multiplied by GROUND before each step. With a factor of 0.5, START would
  // be 1, and a way of 80 would give steps of 40, 20, 10 and so on, which add up to 80.
  constexpr double START = 1 / DragGlide::GROUND - 1;  // initial speed of a glide, relative to its whole distance
  auto unseen = only(groundArea->monsters, [](auto& one) { return one->vo->unseen > 0; });
  auto grown = firstWith(unseen, MonsterVo::GROWN, [](auto& one) { return one->vo->mode; });
  auto inSight = [](auto& one) { return Stage::getIns()->safeArea.contains(one->toStage({})); };
  // An unseen monster of any mode in sight is enough to leave the view alone.
  if (!grown || std::ranges::any_of(unseen, inSight)) return grown != nullptr;
  Point here{x, y};
  // centreOn() moves the ground at once, which shows how far it really goes. The ground is then
  // put back and glides the same way.
  glide_->centreOn(toLocal(grown->toStage({})));
  Point way{x - here.x, y - here.y};
  moveTo(here.x, here.y);
  glide_->startDrag();
  glide_->endDrag({way.x * START, way.y * START});
  return !glide_->locked;  // a locked ground can't scroll, so the caller mustn't wait until the monster is in view
}

void StackGround::dragOverHandler(VuEvent& event) {
  glide_->endDrag({event.data["speedX"].num(), event.data["speedY"].num()});
}

void StackGround::addMonsterHandler(const Ref<MonsterVo>& mon) { groundArea->addStackMonsterByVo(mon); }

void StackGround::addStackHandler(const Ref<StackVo>& stack) {
  // A position without a point in the drawing has no view to update.
  if (stack->position < 0 || stack->position >= std::ssize(groundArea->stacks)) return;
  auto& view = groundArea->stacks[size_t(stack->position)];
  view->init(stack);
  // Off the stage the view is updated without the effects.
  if (!inStage()) return;
  auto stars = Alert::showOnceBMC("ui.StarShow", 0, -60, 60);
  stars->rotation = Random::number(0, 360);
  stars->tappable(false);
  view->addChild(stars);
  make<FlashEffect>(900)->startEffect(view->ui);
}
