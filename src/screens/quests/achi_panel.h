#pragma once
// The keeper's achievements: the open ones, to be claimed when they are met, and the claimed ones. Closing shows the
// screen that opened it again.
#include "screens/shared/places/page_panel.h"

struct AchiPanelUI;

class AchiPanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<AchiPanel>(); }

 private:
  void created() override;
  void init() override;
  Value rows() const;
  void claim();
  Ref<AchiPanelUI> ui_;
};
