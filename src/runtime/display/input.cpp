#include "runtime/display/input.h"

#include <algorithm>
#include <cmath>

#include "runtime/display/stage.h"
#include "runtime/system/application.h"
#include "runtime/text/text_field.h"

namespace {
Ref<TextField> fieldInFocus() { return std::dynamic_pointer_cast<TextField>(Stage::getIns()->focus()); }

// Pressing a text field gives it the focus. Pressing anywhere else ends typing.
void pressField(const Ref<Node>& target, Point at) {
  auto field = std::dynamic_pointer_cast<TextField>(target);
  bool typable = field && (field->input || field->selectable) && field->stage();
  if (typable || fieldInFocus()) Stage::getIns()->focus(typable ? target : nullptr);
  if (typable) field->press(field->toLocal(at));
}

Point toStage(Point device) { return Stage::getIns()->deviceMatrix().inverse() * device; }

struct Touch {
  int finger;
  bool first;  // true for the first touch, which also sends mouse events
  Point begun;
  std::vector<Weak<Node>> pressed;  // the pressed node, then its ancestors; empty once the touch has ended
  Weak<Node> over;
};

std::vector<Weak<Node>> withAncestors(Node* node) {  // the node and its ancestors, the innermost first
  std::vector<Weak<Node>> line;
  for (; node; node = node->parent()) line.push_back(refTo(node));
  return line;
}

// Returns the node that a touch has tapped when it ends, or null if the touch has moved to another node. Normally this
// is the pressed node. If the touch hasn't moved, but the pressed node has moved away from it, the result is the
// innermost node that contains both the pressed node and the node that is now under the touch.
Ref<Node> tappedBy(const Touch& touch, const Ref<Node>& target, Point at) {
  constexpr double RESTS = 12;
  if (touch.pressed.front().lock() == target) return target;
  if (std::hypot(at.x - touch.begun.x, at.y - touch.begun.y) > RESTS) return nullptr;
  for (auto& weak : touch.pressed)
    for (Node* up = target.get(); up; up = up->parent())
      if (up == weak.lock().get()) return refTo(up);
  return nullptr;
}

// Sends the events of a pointer at one position: touch events if `touch` is true, and mouse events if `mouse` is true.
struct Sender {
  Point at;
  int finger;
  bool touch, mouse;
  bool cancelled = false;

  // Returns false if a listener stopped the event before it reached the node.
  bool send(const Ref<Node>& node, const char* type, bool bubbles = true) const {
    PointerEvent event(type, bubbles);
    event.stageX = at.x;
    event.stageY = at.y;
    event.touchId = finger;
    event.cancelled = cancelled;
    node->dispatchEvent(event);
    return event.reached();
  }
  void both(const Ref<Node>& node, const char* touchType, const char* mouseType) const {
    if (touch) send(node, touchType);
    if (mouse) send(node, mouseType);
  }
};
}  // namespace

struct Pointers : Singleton {
  std::vector<Touch> touches;
  Weak<Node> over;                // the node under the mouse, or under the first touch
  std::vector<Weak<Node>> above;  // `over` and its ancestors, the innermost first
  Point place;
  Input::PointerPosition last;

  static Pointers& get() { return *getInstanceOrCreate<Pointers>(); }
  Touch* find(int finger) {
    auto at = std::find_if(touches.begin(), touches.end(), [&](auto& t) { return t.finger == finger; });
    return at == touches.end() ? nullptr : &*at;
  }

  // Sends the events for leaving the old node and entering `target`. If `target` is null, the pointer has left the
  // screen.
  void enter(const Sender& from, const Ref<Node>& target) {
    auto touch = from.touch ? find(from.finger) : nullptr;
    auto touchOld = touch ? touch->over.lock() : nullptr, mouseOld = from.mouse ? over.lock() : nullptr;
    bool touchNew = touch && touchOld != target, mouseNew = from.mouse && mouseOld != target;
    if (touchNew) touch->over = target;
    if (mouseNew) over = target;
    if (touchNew && touchOld) from.send(touchOld, PointerEvent::TOUCH_OUT);
    if (mouseNew && mouseOld) from.send(mouseOld, PointerEvent::MOUSE_OUT);
    std::vector<Ref<Node>> entered;
    if (from.mouse) entered = leave(from, target);
    if (touchNew && target) from.send(target, PointerEvent::TOUCH_OVER);
    if (mouseNew && target) from.send(target, PointerEvent::MOUSE_OVER);
    for (auto& node : entered) from.send(node, PointerEvent::ROLL_OVER, false);
  }

  // Sends ROLL_OUT to all ancestors that the pointer has left. Returns those that it has entered, the outermost first.
  std::vector<Ref<Node>> leave(const Sender& from, const Ref<Node>& target) {
    std::vector<Weak<Node>> now;
    std::vector<Ref<Node>> entered, left;
    for (Node* up = target.get(); up; up = up->parent()) {
      now.push_back(refTo(up));
      entered.push_back(refTo(up));
    }
    for (auto& weak : above)
      if (auto node = weak.lock(); node && !std::erase(entered, node)) left.push_back(node);
    above = std::move(now);
    for (auto& node : left) from.send(node, PointerEvent::ROLL_OUT, false);
    std::reverse(entered.begin(), entered.end());
    return entered;
  }

  void lift(int finger, Point at, bool taps) {
    auto touch = find(finger);
    if (!touch) return;
    Sender from{at, finger, true, touch->first, !taps};
    auto target = Input::targetAt(at), tapped = taps ? tappedBy(*touch, target, at) : nullptr;
    touch->pressed.clear();
    enter(from, target);
    from.both(target, PointerEvent::TOUCH_END, PointerEvent::MOUSE_UP);
    if (tapped && tapped->stage() && from.send(tapped, PointerEvent::TOUCH_TAP) && from.mouse)
      from.send(tapped, PointerEvent::CLICK);
    // The mouse pointer stays over the node after a release, so no mouse events for leaving the node are sent.
    if (finger == Input::MOUSE) from.mouse = false;
    enter(from, nullptr);
    std::erase_if(touches, [&](auto& t) { return t.finger == finger; });
  }
};

void Input::pointerDown(Point device, int finger) {
  auto& all = Pointers::get();
  Point at = toStage(device);
  all.lift(finger, at, false);  // ends an earlier touch with the same number, in case its end wasn't reported
  if (!all.touches.empty() && !Application::getIns()->multiTouch) return;
  all.last = {finger, at};
  bool first = std::none_of(all.touches.begin(), all.touches.end(), [](auto& t) { return t.first; });
  if (first) all.place = at;
  auto target = targetAt(at);
  all.touches.push_back({finger, first, at, withAncestors(target.get()), {}});
  Sender from{at, finger, true, first};
  all.enter(from, target);
  from.both(target, PointerEvent::TOUCH_BEGIN, PointerEvent::MOUSE_DOWN);
  if (first) pressField(target, at);
}

void Input::pointerMove(Point device, int finger) {
  auto& all = Pointers::get();
  auto touch = all.find(finger);
  if (!touch && finger != MOUSE) return;
  Sender from{toStage(device), finger, touch != nullptr, !touch || touch->first};
  if (from.mouse) all.place = from.at;
  all.last = {finger, from.at};
  auto target = targetAt(from.at);
  all.enter(from, target);
  from.both(target, PointerEvent::TOUCH_MOVE, PointerEvent::MOUSE_MOVE);
  auto field = fieldInFocus();
  touch = all.find(finger);  // listeners may have changed the list
  if (field && touch && touch->first && touch->pressed.front().lock() == field)
    field->press(field->toLocal(from.at), true);
}

void Input::pointerUp(Point device, int finger) {
  auto& all = Pointers::get();
  auto touch = all.find(finger);
  if (touch && touch->first) all.place = toStage(device);
  all.lift(finger, toStage(device), true);
}

void Input::cancelPointers() {
  auto& all = Pointers::get();
  while (!all.touches.empty()) all.lift(all.touches.back().finger, all.place, false);
}

void Input::mouseLeft() {
  auto& all = Pointers::get();
  if (all.touches.empty()) all.enter({all.place, MOUSE, false, true}, nullptr);
}

void Input::wheel(Point device, int lines) {
  Point at = toStage(device);
  PointerEvent event(PointerEvent::MOUSE_WHEEL, true);
  event.stageX = at.x;
  event.stageY = at.y;
  event.delta = lines;
  auto target = targetAt(at);
  auto field = std::dynamic_pointer_cast<TextField>(target);
  if (target->dispatchEvent(event) && field && field->wheelScrolls) field->scrollLine(field->scrollLine() - lines);
}

Ref<Node> Input::hovered() { return Pointers::get().over.lock(); }
bool Input::pressed() {
  return std::ranges::any_of(Pointers::get().touches, [](auto& touch) { return !touch.pressed.empty(); });
}
Point Input::pointer() { return Pointers::get().place; }
Input::PointerPosition Input::lastPointer() { return Pointers::get().last; }

Ref<Node> Input::targetAt(Point stagePoint) {
  auto stage = Stage::getIns();
  auto hit = stage->targetAt(stagePoint);
  return hit ? refTo(hit) : stage;
}

namespace {
KeyEvent keyEvent(const char* type, int keyCode, bool ctrl, bool shift) {
  KeyEvent event(type, keyCode);
  event.ctrlKey = ctrl;
  event.shiftKey = shift;
  return event;
}

bool sendToStage(KeyEvent event) {
  auto stage = Stage::getIns();
  return (stage->focus() ? stage->focus() : stage)->dispatchEvent(event);
}
}  // namespace

bool Input::keyDown(int keyCode, bool ctrl, bool shift) {
  auto event = keyEvent(KeyEvent::KEY_DOWN, keyCode, ctrl, shift);
  bool system = Application::getIns()->dispatchEvent(KeyEvent(event));
  auto field = fieldInFocus();
  bool free = sendToStage(event);
  if (free && field && field == fieldInFocus()) field->key(keyCode, ctrl, shift);
  return system && free;
}

void Input::keyUp(int keyCode, bool ctrl, bool shift) {
  auto event = keyEvent(KeyEvent::KEY_UP, keyCode, ctrl, shift);
  Application::getIns()->dispatchEvent(KeyEvent(event));
  sendToStage(event);
}

void Input::text(const std::string& typed) {
  if (auto field = fieldInFocus()) field->type(typed);
}

void Input::compose(const std::string& unfinished) {
  if (auto field = fieldInFocus()) field->compose(unfinished);
}
