/*
 * Keeps the stage given at start-up and offers its size, its display modes and placement on it.
 * startup() has to come first, as most functions use the stage without a check. The singleton
 * listens for resizes and passes them on to the registered callbacks. Placement functions work in
 * whole stage pixels, and some convert the result into the space of the target's parent.
 */
#include "framework/display/stage_driver.h"

#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "runtime/display/bitmap_view.h"

namespace {
// A weak reference: it doesn't keep the stage alive, and stage() returns null once the stage is
// gone.
Weak<Stage> given;

// Moves the target to a position on the stage, whatever its parent is.
void placeOnStage(const Ref<Node>& target, Point place) {
  // A target without a parent gets the stage position unchanged.
  if (target->parent()) place = target->parent()->toLocal(place);
  target->x = place.x;
  target->y = place.y;
}
}  // namespace

void StageDriver::startup(const Ref<Stage>& stage) {
  stage->scaleMode(Stage::ScaleMode::NONE);
  stage->align(Stage::Align::TOP_LEFT);
  given = stage;
}

Ref<Stage> StageDriver::stage() { return given.lock(); }

Ref<StageDriver> StageDriver::getInstance() {
  // Has to be checked before the instance is created, because created() uses the stage at once.
  if (!stage()) throw std::logic_error("StageDriver未安装！");
  return Singleton::getInstanceOrCreate<StageDriver>();
}

void StageDriver::created() {
  Object::created();
  // Attached when the instance is first created; until then no resize is passed on.
  stage()->addEventListener(Event::RESIZE, on<&StageDriver::forceStageResize>(this));
}

int StageDriver::stageWidth() { return int(stage()->stageWidth()); }
int StageDriver::stageHeight() { return int(stage()->stageHeight()); }
int StageDriver::fixStageWidth() { return int(StageLocator::area().fixWidth); }
int StageDriver::fixStageHeight() { return int(StageLocator::area().fixHeight); }

void StageDriver::regist(const Callback<>& callback, bool runWhenRegister) {
  // Removed first, so that registering a callback again doesn't make it run twice per resize.
  callbacks_.remove(callback);
  callbacks_.add(callback);
  // Lets the caller do its first layout with the same code as later ones.
  if (runWhenRegister) callback();
}

void StageDriver::remove(const Callback<>& callback) { callbacks_.remove(callback); }
// Can also be called directly, to repeat the layout without a change of size.
void StageDriver::forceStageResize() { callbacks_(); }

void StageDriver::setPosition(const Ref<Node>& target, double relationX, double relationY) {
  if (!stage()) return;
  // On a stage 1000 wide, a target 200 wide with relationX -10 gets 1000 - 200 - 10 = 790. Zero
  // means the left or upper edge.
  placeOnStage(target, {relationX >= 0 ? relationX : stageWidth() - target->width() + relationX,
                        relationY >= 0 ? relationY : stageHeight() - target->height() + relationY});
}

void StageDriver::setCenter(const Ref<Node>& target, bool h, bool v) {
  if (!stage()) return;
  // Places the target's origin, not the middle of its area, and doesn't convert for the parent. It
  // suits targets drawn around their origin.
  if (h) target->x = stageWidth() / 2.0;
  if (v) target->y = stageHeight() / 2.0;
}

void StageDriver::keepInStage(const Ref<Node>& target, double space) {
  double right = stageWidth() - space - target->width(), bottom = stageHeight() - space - target->height();
  // The left and upper limits win if the target is too large: 1200 wide on a stage of 1000 with
  // space 10, it gets x 10 rather than -210.
  target->x = std::max(space, std::min(target->x, right));
  target->y = std::max(space, std::min(target->y, bottom));
}

bool StageDriver::keepInStageEX(const Ref<Node>& target, double space) {
  Rect shown = target->bounds(stage().get()), own = target->outline(target.get());
  bool moved = false;
  auto keep = [&](double& at, double size, double room) {
    // `space` counts only once an edge is crossed; a target that is close to the edge but inside
    // stays there.
    if (at < 0) at = space, moved = true;
    // Checked second, so a target that is too large ends up aligned to the right or lower edge,
    // unlike in keepInStage().
    if (at > room - size) at = room - size - space, moved = true;
  };
  keep(shown.x, shown.width, stageWidth());
  keep(shown.y, shown.height, stageHeight());
  // Goes from the corner of the content back to the origin. If an unscaled target's content begins
  // at -50, a corner at 0 puts the origin at 50.
  placeOnStage(target, {shown.x - own.x, shown.y - own.y});
  return moved;
}

bool StageDriver::isInScreen(const Ref<Node>& display) {
  Rect r = display->bounds(display.get());
  // Adds only the object's own position, so its parent is taken to lie at the stage's origin.
  r.x += display->x;
  r.y += display->y;
  return r.x <= stageWidth() && r.right() >= 0 && r.y <= stageHeight() && r.bottom() >= 0;
}

// Centres the stage. Wide screens then show additional space at both sides, and tall screens above and below. This also
// fits after the size of the window has changed.
void StageDriver::autoScaleMode() {
  stage()->scaleMode(Stage::ScaleMode::SHOW_ALL);
  stage()->align(Stage::Align::CENTER);
}

void StageDriver::nonScaleMode() { stage()->scaleMode(Stage::ScaleMode::NONE); }

void StageDriver::openFullScreen(bool keyboard) {
  stage()->displayState(keyboard ? Stage::DisplayState::FULL_WITH_KEYS : Stage::DisplayState::FULL);
}

void StageDriver::closeFullScreen() { stage()->displayState(Stage::DisplayState::NORMAL); }

void StageDriver::autoFullScreen() {
  // Both kinds of full screen are closed here; opening uses the kind with keys.
  if (stage()->displayState() == Stage::DisplayState::NORMAL)
    openFullScreen();
  else
    closeFullScreen();
}

void StageDriver::buildScreenOutShadow(int length) {
  int width = stageWidth(), height = stageHeight(), edge = length / 2;
  // The upper and lower bars include the corners, and the side bars fill the height between them.
  // With length 300, the upper bar starts at (-150, -150) and is 300 wider than the stage.
  for (auto [x, y, w, h] :
       {std::array{-edge, -edge, width + length, edge}, std::array{-edge, height, width + length, edge},
        std::array{-edge, 0, edge, height}, std::array{width, 0, edge, height}}) {
    auto bar = make<BitmapView>(make<Bitmap>(w, h, false, 0xFF000000));
    bar->x = x;
    bar->y = y;
    // The front layer covers content that sticks out of the stage, and it ignores input. Each call
    // adds four more bars, in the stage size of that moment.
    AppLayer::app()->LAYER_MOUSE->addChild(bar);
  }
}
