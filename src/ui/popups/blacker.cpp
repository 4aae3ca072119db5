#include "ui/popups/blacker.h"

#include <cmath>

#include "framework/device/mobi_event.h"
#include "framework/display/drawer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "runtime/display/input.h"
#include "runtime/time/loop.h"
#include "runtime/time/tween.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/yes_no_panel.h"

namespace {
constexpr double CALM = 0.5;        // seconds without a tap until the screen below takes taps
constexpr double SAME_PLACE = 100;  // px between taps of a player who taps quickly without looking
constexpr uint32_t SEEN = 1500;     // ms after which the player has seen the screen below

// True for the buttons that lead to another screen and cost nothing.
bool leadsAway(const Node* node) {
  for (; node; node = node->parent())
    if (node->name == "btn_close" || node->name == "btn_next") return true;
  return false;
}
}  // namespace

Blacker::Blacker(Ref<Container> container, double transTime) : container(std::move(container)), transTime(transTime) {}

Ref<Blacker> Blacker::getIns() { return Singleton::getInstanceOrCreate<Blacker>(); }

void Blacker::created() {
  Container::created();
  alpha = 0;
  addEventListener(MobiEvent::MOUSE_DOWN(), on<&Blacker::coverPressed>(this));
  buildView();
}

void Blacker::buildView() {
  auto black = Drawer::createBlackRect();
  changeView(black);
  black->width(StageDriver::fixStageWidth());
  black->height(StageDriver::fixStageHeight());
  StageLocator::setSide(black, StageLocator::LEFT, StageLocator::TOP);
}

void Blacker::changeView(const Ref<Node>& dis) {
  if (view) removeChild(view);
  view = dis;
  if (view) addChild(view);
}

void Blacker::show(const Callback<>& callback) {
  showing = true;
  calmFrom_.reset();
  lastTap_ = Input::lastPointer().at;
  cover();
  onShowed = callback;
  fade(transTime * (1 - alpha), 1, on<&Blacker::showed>(this));
}

void Blacker::cover() {
  if (auto holder = container.lock()) holder->addChild(refTo(this));
  addEventListener(Event::ENTER_FRAME, on<&Blacker::hideForDialogs>(this));
  // Updates `visible` now and not only in the next frame: an earlier dialog may have left the black cover hidden, and
  // taps would get through until then.
  hideForDialogs();
}

// Code that runs behind the black may fail and ask the player something, so dialogs must stay visible, also below
// another popup, such as that of a new level.
void Blacker::hideForDialogs() {
  visible = true;
  for (auto& panel : PopCenter::getIns()->above()) {
    if (!std::dynamic_pointer_cast<TRELYesNoPanel>(panel)) continue;
    visible = false;
    // Covers the screen again as soon as the popup stack has removed the dialog. Otherwise the second tap of that frame
    // would get through.
    panel->addEventListener(PanelEvent::SHOW_OUT, on<&Blacker::hideForDialogs>(this), false, -1);
  }
}

void Blacker::showed() { std::exchange(onShowed, {})(); }

void Blacker::hide(const Callback<>& callback) {
  showing = false;
  calmFrom_.reset();
  onHided = callback;
  fade(transTime * alpha, 0, on<&Blacker::hided>(this));
}

void Blacker::hideAndAwaitCalm() {
  if (!parent()) lastTap_ = Input::lastPointer().at;
  hide();
  cover();
  calmFrom_ = clockMs();
  awaitCalm();
}

void Blacker::awaitCalm() { fade(std::max(transTime * alpha, CALM), 0, on<&Blacker::hided>(this)); }

// A tap at another place means that the player has seen the screen below, so it doesn't delay the end of the cover.
void Blacker::coverPressed(Event& press) {
  Point at{MobiEvent::getStageX(press), MobiEvent::getStageY(press)};
  if (std::hypot(at.x - lastTap_.x, at.y - lastTap_.y) >= SAME_PLACE) return;
  lastTap_ = at;  // fingers wander while they tap
  if (!calmFrom_ || (clockMs() - *calmFrom_ > SEEN && leadsAway(targetBelow(at)))) return;
  awaitCalm();
}

const Node* Blacker::targetBelow(Point at) {
  visible = false;
  auto target = Input::targetAt(at);
  visible = true;
  return target.get();
}

void Blacker::fade(double seconds, double to, const Callback<>& done) {
  retween(fade_, refTo(this), seconds, {To::alpha(to)}, {.onComplete = done});
}

void Blacker::hided() {
  auto self = refTo(this);
  removeEventListener(Event::ENTER_FRAME, on<&Blacker::hideForDialogs>(this));
  if (parent()) parent()->removeChild(self);
  std::exchange(onHided, {})();
}
