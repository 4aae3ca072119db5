#pragma once
// Waits once for the reader to go on: a tap anywhere, or a key. The event serves nobody else on the stage, so that one
// tap never ends two waits. A message that lies over the story keeps its taps, also the one that closes it.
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
