#pragma once
// The contents of the bag, in three tabs: eggs, items and equipment. A tap on a thing opens its tip, which has buttons
// to sell and use it. The bag replaces the place from which it was opened, and returns to it. The chosen tab and sort
// direction are kept for the next showing.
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
  bool showEggList_ = false;  // true if the egg list has been filled since the bag opened; it isn't filled again
};
