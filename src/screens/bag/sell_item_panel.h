#pragma once
// Sells some or all items of one entry of the bag, for gold:  SellItemPanel::sellItem(item);
#include "ui/popups/trel_pop_panel.h"

class ItemVo;
struct SellItemPanelUI;

class SellItemPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<SellItemPanel>(); }
  SellItemPanel() : TRELPopPanel(0, 0) {}
  static void sellItem(const Ref<ItemVo>& item);

 private:
  void created() override;
  void init() override;
  void reset() override { cur_ = nullptr; }
  int count() const;
  void showCount();
  void sell();
  Ref<SellItemPanelUI> ui_;
  Ref<ItemVo> cur_;
};
