#pragma once
// The keeper's level has risen: what grows with it, and whether the battle team gets another place. MasterCenter's
// level-up check opens it.
#include "ui/popups/trel_pop_panel.h"

struct LevelUpPanelUI;

class LevelUpPanel : public TRELPopPanel {
 public:
  LevelUpPanel() : TRELPopPanel(0.5, 0.5) {}
  static Ref<LevelUpPanel> getIns() { return Singleton::getInstanceOrCreate<LevelUpPanel>(); }
  void show(const Callback<>& onComplete);  // while it is showing: begins anew, and both callers go on in the end

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void fill();
  Ref<LevelUpPanelUI> ui_;
  Ref<Tween> title_;
  double titleY_ = 0;
  std::vector<Callback<>> waiting_;
};
