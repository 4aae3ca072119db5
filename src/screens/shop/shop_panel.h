#pragma once
// The city's shop: the day's goods, on one shelf for gems and one for gold, and the way to the exchange.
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
  bool gold_ = false;  // which shelf shows
  Ref<ShopPanelUI> ui_;
  Ref<ShopShelf> shelf_;
};
