/*
 * Holds one pending wait: listeners on the stage receive a click or key, check that no other panel
 * claims it, and then call the stored callback. The wait ends through that call or through
 * cancel(), which removes both listeners.
 */
#include "story/reader_tap.h"

#include "framework/device/mobi_event.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "story/fen_lore.h"
#include "story/fen_stage.h"
#include "ui/popups/pop_center.h"

namespace {
const BasePopPanel* panelOf(const Node* node) {
  for (; node; node = node->parent())
    if (auto panel = dynamic_cast<const BasePopPanel*>(node)) return panel;
  return nullptr;
}

bool meantForStory(const Event& event) {
  auto story = panelOf(FenLore::getIns()->stage.get());
  auto top = PopCenter::getIns()->topPanel();
  // When a tap closes a box, the story may already be the top panel again, so the panel of the
  // touched node counts too.
  auto touched = panelOf(dynamic_cast<const Node*>(event.target));
  return (!top || top.get() == story) && (!touched || touched == story);
}
}  // namespace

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
  if (!meantForStory(event)) return;
  event.stopAll();
  // The listeners and the callback are cleared before the call, because the callback may await the
  // next tap at once.
  cancel();
  std::exchange(then_, {})();
}
