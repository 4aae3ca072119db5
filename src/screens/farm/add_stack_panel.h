#pragma once
// Sells one more slot of the hatchery:  make<AddStackPanel>(position)->popIn();
#include "screens/farm/expand_panel.h"

class AddStackPanel : public ExpandPanel {
 public:
  explicit AddStackPanel(int position) : ExpandPanel("ui.AddStackPanelUI"), position(position) {}
  const int position;

 private:
  Offer offer(Price::Currency currency) const override;
  void ask(Price::Currency currency) override;
  void buy(Price::Currency currency);
  void bought(Price::Currency currency);
};
