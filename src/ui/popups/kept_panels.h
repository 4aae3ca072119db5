#pragma once
// Panels that are kept for their next showing (TRELPopPanel::buffMode). When the keeper leaves they end, and with them
// whatever they still show of him; the next getIns() makes others.
#include <vector>

#include "runtime/core/object.h"

class TRELPopPanel;

class KeptPanels : public Singleton {
 public:
  static Ref<KeptPanels> getIns() { return getInstanceOrCreate<KeptPanels>(); }
  void add(const Ref<TRELPopPanel>& panel);
  void end();

 private:
  std::vector<Weak<TRELPopPanel>> all_;
};
