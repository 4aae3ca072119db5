#include "ui/popups/reusable_panels.h"

#include "ui/popups/trel_pop_panel.h"

void ReusablePanels::add(const Ref<TRELPopPanel>& panel) {
  std::erase_if(all_, [&](auto& one) { return one.expired() || one.lock() == panel; });
  all_.push_back(panel);
}

void ReusablePanels::end() {
  for (auto& one : std::exchange(all_, {}))
    if (auto panel = one.lock()) panel->removeIns();  // a panel that is still fading out is destroyed afterwards
}
