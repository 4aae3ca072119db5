/*
 * Turns touches and keys into a direction that can be polled and into calls of two callbacks.
 * Touches press the left and right keys of key1, so direction() has to look only at keys. The
 * controls start locked and react to keys after unlock(). dispose() has to remove the listeners on
 * the stage, which is shared with the rest of the program.
 */
#include "minigames/brick/match/brick_controls.h"

#include "framework/display/stage_driver.h"

BrickControls::BrickControls(Ref<Node> skillButton, Callback<> send, Callback<> cast)
    : skillButton_(std::move(skillButton)), send_(std::move(send)), cast_(std::move(cast)) {}

void BrickControls::created() {
  Object::created();
  key1 = make<BaseKeytroller>();
  key2 = make<BaseKeytroller>();
  key1->setCharCode("W", "S", "A", "D", "R", "T", "F", "G");
  key2->setCharCode("UP", "DOWN", "LEFT", "RIGHT", "K", "L", "U", "I");
  for (auto& keys : {key1, key2}) {
    // key_up is the key for the upward direction, not the release of a key.
    keys->key_up->addEventListener(KeyEvent::KEY_DOWN, on(this, [this] { cast_(); }));
    keys->key_down->addEventListener(KeyEvent::KEY_DOWN, on(this, [this] { send_(); }));
  }
  lock();
  skillButton_->addEventListener(PointerEvent::TOUCH_BEGIN, on<&BrickControls::skillTouchHandler>(this));
  StageDriver::stage()->addEventListener(PointerEvent::TOUCH_BEGIN, on<&BrickControls::touchBeginHandler>(this));
  StageDriver::stage()->addEventListener(PointerEvent::TOUCH_END, on<&BrickControls::touchEndHandler>(this));
}

int BrickControls::direction() const {
  // Left and right pressed together cancel out to 0. If key1 gives 0, key2 decides.
  auto of = [](const BaseKeytroller& keys) { return keys.key_right->isdown - keys.key_left->isdown; };
  return of(*key1) != 0 ? of(*key1) : of(*key2);
}

void BrickControls::lock() {
  // A finger that is lifted after the lock then matches neither id and is ignored.
  leftTouch_ = rightTouch_ = NONE;
  for (auto& keys : {key1, key2}) {
    for (auto& key : {keys->key_up, keys->key_down, keys->key_left, keys->key_right}) key->up();
    keys->lock();
  }
}

void BrickControls::unlock() {
  key1->unlock();
  key2->unlock();
}

void BrickControls::dispose() {
  key1->dispose();
  key2->dispose();
  StageDriver::stage()->removeEventListener(PointerEvent::TOUCH_BEGIN, on<&BrickControls::touchBeginHandler>(this));
  StageDriver::stage()->removeEventListener(PointerEvent::TOUCH_END, on<&BrickControls::touchEndHandler>(this));
}

void BrickControls::skillTouchHandler(Event& touch) {
  // Keeps the tap from reaching the listener on the stage, which would take it as a command to
  // run.
  touch.stop();
  send_();
  cast_();
}

void BrickControls::touchBeginHandler(PointerEvent& touch) {
  bool left = touch.stageX < StageDriver::stageWidth() / 2.0;
  (left ? leftTouch_ : rightTouch_) = touch.touchId;
  (left ? key1->key_left : key1->key_right)->down();
}

void BrickControls::touchEndHandler(PointerEvent& touch) {
  // Compares ids instead of positions, because the finger may have slid to the other half. If a
  // second finger has touched the same half, lifting the first changes nothing.
  if (touch.touchId == leftTouch_) {
    leftTouch_ = NONE;
    key1->key_left->up();
  } else if (touch.touchId == rightTouch_) {
    rightTouch_ = NONE;
    key1->key_right->up();
  }
}
