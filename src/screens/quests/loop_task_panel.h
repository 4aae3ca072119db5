#pragma once
// The commissions that this town's association offers today, and how many the keeper may still take.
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
