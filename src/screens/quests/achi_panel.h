#pragma once
// The keeper's achievements: the open ones, to be claimed when they are met, and the claimed ones. Closing shows the
// screen that opened it again.
#include "ui/popups/trel_pop_panel.h"

class AchiPanelUI;

class AchiPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<AchiPanel>(); }

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  Value rows() const;
  void claim();
  Ref<AchiPanelUI> ui_;
};
