#include "ui/popups/kept_panels.h"

#include "ui/popups/trel_pop_panel.h"

void KeptPanels::add(const Ref<TRELPopPanel>& panel) {
  std::erase_if(all_, [&](auto& one) { return one.expired() || one.lock() == panel; });
  all_.push_back(panel);
}

void KeptPanels::end() {
  for (auto& one : std::exchange(all_, {}))
    if (auto panel = one.lock()) panel->removeIns();  // a panel that is still fading out is destroyed afterwards
}
