#pragma once
// The keeper's achievements. The first tab shows the unclaimed achievements. The player can claim one when its goal is
// reached. The second tab shows the claimed achievements. Closing returns to the screen that opened the panel.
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
