#pragma once
// The town's shop. It has the day's goods, on one shelf for gems and one for gold, and a button for the exchange.
#include "screens/shared/places/hub_panel.h"

class ShopShelf;
struct ShopPanelUI;

class ShopPanel : public HubPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ShopPanel>(); }
  void init() override;

 private:
  void created() override;
  void closeHandler() override;
  void switchShop(bool gold);
  void update();
  void secondHandler();
  void openExchange(const char* team);
  bool gold_ = false;  // true: shows the shelf for gold
  Ref<ShopPanelUI> ui_;
  Ref<ShopShelf> shelf_;
};
