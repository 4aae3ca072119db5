#pragma once
// The library of monsters, with a card for each species. Unknown species are silhouettes. Closing returns to the screen
// that opened it. The chosen tab is kept.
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
