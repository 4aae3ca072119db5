#pragma once
// How the hero is steered. A finger on either half of the screen holds that direction, and one on the skill button
// sends the held ball and casts. On a keyboard A and D or the arrows run, S or down sends, W or up casts.
#include "framework/device/base_keytroller.h"

class BrickControls : public Object, public IDispose {
 public:
  BrickControls(Ref<Node> skillButton, Callback<> send, Callback<> cast);

  Ref<BaseKeytroller> key1, key2;  // fingers press the keys of the first

  int direction() const;  // −1, 0 or 1
  void lock();            // and lets go of all keys, since a locked one wouldn't hear its release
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
  int leftTouch_ = NONE, rightTouch_ = NONE;  // the latest on each half of the screen
};
