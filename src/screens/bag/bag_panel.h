#pragma once
// What the keeper holds, in three tabs: eggs, items, equipment. A tap on a thing opens its note, from which it is sold
// or used. The main menu opens it in place of a hub, to which it goes back. Tab and direction outlast a showing.
#include "screens/shared/places/page_panel.h"

class ItemVo;
struct BagPanelUI;

class BagPanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<BagPanel>(); }

 private:
  void created() override;
  void init() override;
  void reset() override;
  void closeHandler() override;
  enum Mode { EGGS, ITEMS, EQUIPMENT };
  Mode curmode() const;
  void gotoMode();
  void sort();
  void sortEgg();
  void sortItem();
  void sortEquip();
  void bagChanged(const Ref<ItemVo>& item);
  Ref<ItemVo> selected() const;
  void showTip();
  void hideTips();
  void sellHandler();
  void useHandler();
  Ref<BagPanelUI> ui_;
  bool showEggList_ = false;  // it was filled during this showing, and keeps its order
};
