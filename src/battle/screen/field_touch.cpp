/*
 * Turns touches on the battlefield into selections, scrolling and orders. pressed() stores where
 * the touch began, and dragged() uses that place to choose between an order and scrolling. After
 * order() has started one, follow() moves the goal and giveOrder() turns it into an attack or a
 * move. Both giveOrder() and drop() go through endOrder(), which undoes what order() changed on
 * the screen.
 */
#include "battle/screen/field_touch.h"

#include "battle/field/battle_ground.h"
#include "battle/screen/touch_line.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/battle_mon_info_ui.h"
#include "framework/device/mobi_event.h"
#include "framework/display/locator.h"
#include "framework/display/stage_driver.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "game/centers/session/game.h"
#include "game/model/qel_event.h"
#include "runtime/display/input.h"
#include "runtime/time/tween.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_bit_text_field.h"

namespace {
// The reaches are search distances for findNearestMon(). On a long field an order must start
// closer to the unit, which leaves more room for drags that scroll.
constexpr double SELECT_REACH = 100, ORDER_REACH = 150, ORDER_REACH_LONG_FIELD = 110, TARGET_REACH = 50;
constexpr double HEADROOM = 110;  // px above the field where a drag can still aim at the upper part of a tall unit
constexpr double SCROLL_DOWN = 33, SCROLL_UP = 50;  // px by which a long field extends behind each bar
constexpr double FADED = 0.35, TINT_TIME = 0.3, COST_BELOW_PLATE = 17;

Point middleOf(const BattleMon& mon) { return {mon.centerX(), mon.centerY()}; }
}  // namespace

void FieldTouch::created() {
  Object::created();
  gesture_ = make<Gesturer>(ground_, true);
  gesture_->addEventListener(Gesturer::DRAG, on<&FieldTouch::dragged>(this));
  gesture_->addEventListener(Gesturer::TAP_OVER, on<&FieldTouch::released>(this));
  gesture_->start();
  ground_->addEventListener(MobiEvent::MOUSE_DOWN(), on<&FieldTouch::pressed>(this));
}

// Uses the gesture's start position, because the event may come from a second touch.
void FieldTouch::pressed() { down_ = ground_->toLocal({gesture_->startX, gesture_->startY}); }

void FieldTouch::dragged(PointerEvent& touch) {
  if (ground_->stop) return;
  bool isLong = ground_->vo->rollmapMode();
  double reach = isLong ? ORDER_REACH_LONG_FIELD : ORDER_REACH;
  // Searches around the place of the press, because the finger has already moved away from it when
  // a drag is reported.
  if (auto mon = ground_->findNearestMon(down_, reach, {.team = BattleTeamVo::PLAYER, .exceptControlImmune = true}))
    order(mon, touch);
  else if (isLong && !ordered_)
    scroll();
}

void FieldTouch::released() {
  ground_->stopMoveDrag();
  if (ground_->stop || gesture_->cancelled) return;
  auto mon = ground_->findNearestMon(down_, SELECT_REACH);
  if (!mon) return;
  ground_->selectMonster(mon);
  mon->dispatchEvent(BattleEvent(BattleEvent::MONSTER_SELECT));
}

void FieldTouch::scroll() {
  Rect page = ground_->page();
  Rect range = Locator::getInStageRectangle(page.width, page.height, 0, (StageDriver::stageHeight() - page.height) / 2);
  Locator::fixDragRecWithBorder(range, 1, SCROLL_DOWN, SCROLL_UP);
  ground_->startMoveDrag(false, &range);
}

void FieldTouch::order(BattleMon* mon, const PointerEvent& touch) {
  // The battle can refuse the order, so nothing is changed before this check.
  if (!ground_->beginOrder(mon)) return;
  ordered_ = mon;
  touchId_ = touch.touchId;
  for (auto other : ground_->findMonsByTeam(BattleTeamVo::PLAYER))
    if (other != mon) faded_.emplace_back(other, std::exchange(other->alpha, FADED));
  ground_->darken(true, TINT_TIME);

  ground_->containerTop->addChild(line_ = make<TouchLine>());
  line_->start();
  ground_->containerTop->addChild(cost_ = make<BattleCostUI>());
  cost_->text_cost->text(std::to_string(mon->monVo->apCost));
  cost_->moveTo(mon->x, mon->y + mon->ui->y + COST_BELOW_PLATE);
  // Needs ordered_ and line_, which are set above. It also gives goal_ and target_ their first
  // values, so that a release without further movement has a valid goal.
  aim(touch.local(ground_.get()));
  StageDriver::stage()->addEventListener(MobiEvent::MOUSE_MOVE(), on<&FieldTouch::follow>(this));
  StageDriver::stage()->addEventListener(MobiEvent::MOUSE_UP(), on<&FieldTouch::giveOrder>(this));
}

void FieldTouch::follow(PointerEvent& event) {
  if (event.touchId == touchId_) aim(event.local(ground_.get()));
}

void FieldTouch::aim(Point at) {
  Rect field = ground_->vo->battlefield();
  goal_ = {std::clamp(at.x, field.x, field.right()), std::clamp(at.y, field.y - HEADROOM, field.bottom())};
  line_->set(middleOf(*ordered_), goal_);
  mark(enemyAt(goal_));
}

BattleMon* FieldTouch::enemyAt(Point at) const {
  return ground_->findNearestMon(at, TARGET_REACH, {.exceptTeam = ordered_->team()});
}

// Does nothing while the target stays the same, so follow() can call it for each movement without
// restarting the tint. On a change, the loop first clears the old target and then lights the new
// one. Either can be null.
void FieldTouch::mark(BattleMon* target) {
  auto before = std::exchange(target_, target);
  if (before == target) return;
  for (auto mon : {before, target}) {
    if (!mon || mon->dead()) continue;
    mon->ui->keepShow(mon == target);
    tween(refTo(mon), Game::HQ() ? TINT_TIME : 0, {mon == target ? To::tint(0xFF0000, 0.3) : To::noColour()});
  }
  target ? line_->lightRed() : line_->lightBlue();
}

void FieldTouch::giveOrder(PointerEvent& event) {
  if (event.touchId != touchId_) return;
  if (ordered_->dead()) return drop();  // the ordered unit was killed by an attack that had already begun
  // Copied first, because endOrder() clears target_ through mark(nullptr). goal_ isn't cleared and
  // can still be used below.
  auto target = target_;
  // Must come before endOrder(), which lets go of cost_. The fading display disposes of itself.
  cost_->showHide();
  endOrder();
  // If the target has died since the last movement, the order becomes a move to the goal.
  if (target && !target->dead()) return ground_->orderAttack(target);
  markGoal();
  ground_->orderMove(goal_);
}

void FieldTouch::markGoal() {
  constexpr double TIME = 0.1;
  InnerLoop::EnterLoop inside(ground_->loop);
  auto marker = FF::getBS("ui.BattleMoveWave", false);
  // The goal can lie up to HEADROOM above the field, but the marker stays on it. If the field
  // starts at y = 200, a goal at y = 90 is marked at 200.
  marker->moveTo(goal_.x, std::max(goal_.y, ground_->vo->battlefield().y));
  marker->setScale(0.9);
  ground_->container->addChildAt(marker, 0);
  make<Sequence>()
      ->then(marker, TIME, {To::scaleX(1.1), To::scaleY(1.1)}, {.ease = Ease::cubicOut})
      .then(marker, TIME, {To::scaleX(0.6), To::scaleY(0.6)}, {.ease = Ease::cubicIn})
      .call(on<&BitSprite::dispose>(marker.get()))
      .start();
}

// Also works without an order: it then stops a scroll and returns before it uses cost_ and line_,
// which are null at that time.
void FieldTouch::drop() {
  ground_->stopMoveDrag();
  if (!ordered_) return;
  cost_->dispose();
  endOrder();
  ground_->cancelOrder();
}

void FieldTouch::endOrder() {
  StageDriver::stage()->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&FieldTouch::follow>(this));
  StageDriver::stage()->removeEventListener(MobiEvent::MOUSE_UP(), on<&FieldTouch::giveOrder>(this));
  // Must run while line_ and ordered_ are still set, because mark() can recolour the line.
  mark(nullptr);
  // The loop runs over the old list while the member is already empty for the next order.
  for (auto [mon, alpha] : std::exchange(faded_, {})) mon->alpha = alpha;
  ground_->darken(false, TINT_TIME);
  std::exchange(line_, nullptr)->dispose();
  cost_ = nullptr;
  ordered_ = nullptr;
}
