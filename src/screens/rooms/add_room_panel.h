#pragma once
// Sells one more room, and then offers the next:  make<AddRoomPanel>()->popIn();
#include "screens/farm/expand_panel.h"

class AddRoomPanel : public ExpandPanel {
 public:
  AddRoomPanel() : ExpandPanel("ui.AddRoomPanelUI") {}

 private:
  Offer offer(Price::Currency currency) const override;
  std::string priceText(Price::Currency currency) const override;
  void ask(Price::Currency currency) override;
  void buy(Price::Currency currency);
};
