#pragma once
// The library of equipment. It shows every type on a shelf. A type is a silhouette until the keeper has owned such a
// piece. Each showing uses a new instance. Closing opens the keeper's cottage.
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
