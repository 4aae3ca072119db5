#pragma once
// Sells one more room, and then offers the next:  make<AddRoomPanel>()->popIn();
#include "screens/farm/expand_panel.h"

class AddRoomPanel : public ExpandPanel {
 public:
  AddRoomPanel() : ExpandPanel("ui.AddRoomPanelUI") {}

 private:
  Offer offer(Currency currency) const override;
  std::string priceText(Currency currency) const override;
  void ask(Currency currency) override;
  void buy(Currency currency);
};
