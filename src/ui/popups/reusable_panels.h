#pragma once
// Panels that are kept for the next time they are shown (TRELPopPanel::buffMode). When the keeper logs out they are
// destroyed, because they may still show that keeper's data. The next getIns() creates new ones.
#include <vector>

#include "runtime/core/object.h"

class TRELPopPanel;

class ReusablePanels : public Singleton {
 public:
  static Ref<ReusablePanels> getIns() { return getInstanceOrCreate<ReusablePanels>(); }
  void add(const Ref<TRELPopPanel>& panel);
  void end();

 private:
  std::vector<Weak<TRELPopPanel>> all_;
};
