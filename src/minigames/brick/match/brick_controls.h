#pragma once
// The controls of the hero. While a half of the screen is touched, the hero runs in that direction. The skill button
// releases the held ball and casts the skill. On a keyboard, A and D or the arrow keys run, S or down releases the
// ball, and W or up casts.
#include "framework/device/base_keytroller.h"

class BrickControls : public Object, public IDispose {
 public:
  BrickControls(Ref<Node> skillButton, Callback<> send, Callback<> cast);

  Ref<BaseKeytroller> key1, key2;  // touches on the screen are handled as key presses of key1

  int direction() const;  // −1, 0 or 1
  void lock();            // also releases all keys, because locked keys receive no release events
  void unlock();
  void dispose() override;

 protected:
  void created() override;

 private:
  void skillTouchHandler(Event& touch);
  void touchBeginHandler(PointerEvent& touch);
  void touchEndHandler(PointerEvent& touch);

  Ref<Node> skillButton_;
  Callback<> send_, cast_;
  static constexpr int NONE = -1;
  int leftTouch_ = NONE, rightTouch_ = NONE;  // ids of the latest touch on each half of the screen
};
