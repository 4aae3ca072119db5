#pragma once
// The commissions that the association of this town offers today, and the number that the keeper can still accept.
#include "ui/popups/trel_pop_panel.h"

struct LoopTaskPanelUI;

class LoopTaskPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<LoopTaskPanel>(); }
  void update();

 private:
  void created() override;
  void init() override;
  void tick();
  Ref<LoopTaskPanelUI> ui_;
};
