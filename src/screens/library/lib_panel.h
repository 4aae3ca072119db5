#pragma once
// The library of monsters: a card for each species, a silhouette while it is unknown. It goes back to its opener, and
// keeps its tab.
#include "screens/shared/places/page_panel.h"

class LibPanelUI;

class LibPanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<LibPanel>(); }

 private:
  void created() override;
  void init() override;
  void reset() override;
  void showEntries();
  void openEntry();
  Ref<LibPanelUI> ui_;
};
