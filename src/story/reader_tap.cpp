#include "story/reader_tap.h"

#include "framework/device/mobi_event.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"

void ReaderTap::await(Key key, const Callback<>& then) {
  key_ = key;
  then_ = then;
  Stage::getIns()->addEventListener(MobiEvent::CLICK(), on<&ReaderTap::take>(this));
  Stage::getIns()->addEventListener(KeyEvent::KEY_UP, on<&ReaderTap::keyUp>(this));
}

void ReaderTap::cancel() {
  Stage::getIns()->removeEventListener(MobiEvent::CLICK(), on<&ReaderTap::take>(this));
  Stage::getIns()->removeEventListener(KeyEvent::KEY_UP, on<&ReaderTap::keyUp>(this));
}

void ReaderTap::keyUp(Event& event) {
  if (key_ == ANY_KEY || dynamic_cast<KeyEvent&>(event).keyCode == Keys::SPACE) take(event);
}

void ReaderTap::take(Event& event) {
  event.stopAll();
  cancel();
  std::exchange(then_, {})();
}
