#pragma once
// Waits for one tap anywhere, or one key, with which the player continues the story. The event is then stopped, so that
// one tap never ends two waits. Taps on a message box over the story are ignored, including the tap that closes the
// box.
#include "runtime/core/event.h"

class ReaderTap : public Object {
 public:
  enum Key { SPACE, ANY_KEY };
  void await(Key key, const Callback<>& then);
  void cancel();

 private:
  void keyUp(Event& event);
  void take(Event& event);
  Key key_ = SPACE;
  Callback<> then_;
};
