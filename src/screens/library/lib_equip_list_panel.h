#pragma once
// The library of equipment: every type on a shelf, a silhouette until a piece of it has been in the bag. It is made
// anew for every showing, and goes back to the cottage.
#include "screens/shared/places/page_panel.h"

class LibPanelUI;

class LibEquipListPanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<LibEquipListPanel>(); }

 private:
  void created() override;
  void init() override;
  void showEntries();
  void openEntry();
  Ref<LibPanelUI> ui_;
};
