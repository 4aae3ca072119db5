/*
 * Moves a ground under the finger and lets it glide on afterwards. A drag runs from startDrag()
 * through follow() to endDrag(), which hands the speed to step() for each frame. The mouse wheel
 * takes the same path without follow(). grip_ tells whether a drag is running, and range_ limits
 * both the drag and the glide after it. The ground is held weakly because it owns this object.
 */
#include "screens/shared/places/drag_glide.h"

#include "framework/device/mobi_event.h"
#include "framework/display/locator.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/maths/engine2d.h"
#include "game/model/game_setting.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "ui/controls/gesturer.h"

static constexpr double WHEEL = 20;  // px per frame, for each notch of the mouse wheel

DragGlide::DragGlide(const Ref<Node>& ground, const Ref<Node>& handle, double damping)
    : ground_(ground),
      gesturer_(make<Gesturer>(handle ? handle : ground, true)),
      engine_(make<Engine2D>(0, 0, 0, 0, damping)) {}

void DragGlide::created() {
  Dispatcher::created();
  gesturer_->start();
  gesturer_->addEventListener(Gesturer::DRAG, on<&DragGlide::startDrag>(this));
  gesturer_->addEventListener(Gesturer::TAP_OVER, on<&DragGlide::released>(this));
  gesturer_->dis()->addEventListener(MobiEvent::MOUSE_DOWN(), on<&DragGlide::pressed>(this));
  auto ground = ground_.lock();
  for (auto& node : {gesturer_->dis(), ground})  // the handle and the ground, so that the wheel also works over objects
    node->addEventListener(PointerEvent::MOUSE_WHEEL, on<&DragGlide::wheel>(this));
  ground->addEventListener(Event::REMOVED_FROM_STAGE, on<&DragGlide::stop>(this));
}

// While locked, the gesturer may still notice a drag, but the ground doesn't follow it, so it
// doesn't count.
bool DragGlide::dragging() const { return grip_ || (gesturer_->draging && !locked); }

// ---- allowed positions -----------------------------------------------------------------------------------------

Rect DragGlide::screen() const {
  double left = StageLocator::stageLeft(), top = StageLocator::stageTop();
  Rect seen{left, top, StageLocator::stageRight() - left, StageLocator::stageBottom() - top};
  auto parent = ground_.lock()->parent();
  // The ground's x and y are measured in its parent, so the visible part of the stage is converted
  // into the same coordinates.
  return parent ? parent->stageMatrix().inverse() * seen : seen;
}

Rect DragGlide::range(bool underBars) const {
  auto ground = ground_.lock();
  Rect seen = screen(), covered = ground->matrix() * area.value_or(ground->bounds(ground.get()));
  // If the ground isn't larger than the screen in one direction, it can't move in that direction.
  Rect places{ground->x, ground->y, 0, 0};
  // Example: the screen spans 0 to 1000, and the ground is 1500 wide and stands at x = -200, so
  // its right edge is at 1300. places.x becomes -200 + 1000 - 1300 = -500 and the width 500. So x
  // may lie between -500 and 0, and the screen stays covered.
  if (sideways && covered.width >= seen.width) {
    places.x += seen.right() - covered.right();
    places.width = covered.width - seen.width;
  }
  if (covered.height >= seen.height) {
    places.y += seen.bottom() - covered.bottom();
    places.height = covered.height - seen.height;
  }
  if (underBars && (loose || places.height >= 1)) GameSetting::fixDragRecWithMainUI(places, 1, false);
  return places;
}

void DragGlide::keepInView() { Locator::setInRect(ground_.lock(), range(false)); }

void DragGlide::centreOn(Point onGround) {
  auto ground = ground_.lock();
  // Must be computed before the ground moves. In a direction in which the ground can't move,
  // range() returns the current position, and setInRect() then brings the ground back to it.
  Rect seen = screen(), places = range(loose);
  Point now = ground->matrix() * onGround;
  ground->x += seen.x + seen.width / 2 - now.x;
  ground->y += seen.y + seen.height / 2 - now.y;
  Locator::setInRect(ground, places);
}

// ---- dragging and gliding --------------------------------------------------------------------------------------

void DragGlide::pressed() {
  if (!grip_) stop();  // a second touch doesn't end the drag
}

void DragGlide::startDrag() {
  auto ground = ground_.lock();
  if (locked || grip_ || !ground || !ground->stage()) return;
  // Ends a running glide, which would otherwise pull the ground away from the finger. It also
  // clears grip_, so it has to come before the new grip is set.
  stop();
  range_ = range(true);
  auto [id, at] = Input::lastPointer();
  Point touch = ground->parent()->toLocal(at);
  touchId_ = id;
  // Example: with the ground at x = -200 and the touch at 300, the grip is -500. When the touch
  // moves to 350, follow() sets x to -150.
  grip_ = {ground->x - touch.x, ground->y - touch.y};
  ground->stage()->addEventListener(MobiEvent::MOUSE_MOVE(), on<&DragGlide::follow>(this));
  dispatchEvent(START);
}

void DragGlide::follow(PointerEvent& event) {
  auto ground = ground_.lock();
  if (!ground) return stop();
  if (event.touchId != touchId_) return;
  Point touch = event.local(ground->parent());
  ground->x = touch.x + grip_->x;
  ground->y = touch.y + grip_->y;
  Locator::setInRect(ground, range_);
}

// A mouse wheel has only one axis. It moves the ground vertically if the ground is taller than the screen, otherwise
// horizontally.
void DragGlide::wheel(PointerEvent& turn) {
  if (grip_) return;
  // Begins a drag and releases it at once, so that range_ is set, START is sent and the notch
  // becomes a glide. If startDrag() refuses, grip_ stays empty and endDrag() does nothing.
  startDrag();
  double speed = turn.delta * WHEEL;
  endDrag(range_.height >= 1 ? Point{0, speed} : Point{speed, 0});
}

void DragGlide::released() { endDrag({gesturer_->speedX, gesturer_->speedY}); }

void DragGlide::endDrag(Point speed) {
  if (!grip_) return;
  // Has to come before the registration below, because stop() also removes step().
  stop();
  engine_->speedX = speed.x;
  engine_->speedY = speed.y;
  EnterFrameDriver::getIns()->regist(on<&DragGlide::step>(this));
}

void DragGlide::step() {
  auto ground = ground_.lock();
  if (!ground || !engine_->hasSpeed()) return stop();
  engine_->step(ground);
  engine_->autoSetSpeedByViewInRect(ground, range_);
}

void DragGlide::stop() {
  grip_.reset();
  // Doesn't ask the ground for its stage, because the ground may already be gone when step() or
  // follow() calls this.
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&DragGlide::follow>(this));
  EnterFrameDriver::getIns()->remove(on<&DragGlide::step>(this));
}
