/*
 * Runs a callback on a panel's next SHOW_OUT event, through a listener that removes itself.
 */
#include "screens/shared/when_closed.h"

#include "ui/popups/base_panel.h"

namespace {
struct Waiting : Object {
  Callback<> done;
  void closed(Event& event) {
    // Unhooks before done(), so that reopening the panel there cannot repeat it.
    event.currentTarget->removeEventListener(PanelEvent::SHOW_OUT, on<&Waiting::closed>(this));
    done();
  }
};
}  // namespace

void whenClosed(BasePanel& panel, const Callback<>& done) {
  auto waiting = make<Waiting>();
  waiting->done = done;
  panel.addEventListener(PanelEvent::SHOW_OUT, on<&Waiting::closed>(waiting.get()).kept());
}
