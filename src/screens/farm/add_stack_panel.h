/*
 * Supplies the two-offer popup with the price of the next slot, and buys that slot for the
 * position given at construction.
 */
#pragma once
// Sells one more slot of the hatchery:  make<AddStackPanel>(position)->popIn();
#include "screens/farm/expand_panel.h"

class AddStackPanel : public ExpandPanel {
 public:
  explicit AddStackPanel(int position) : ExpandPanel("ui.AddStackPanelUI"), position(position) {}
  const int position;

 private:
  Offer offer(Currency currency) const override;
  void ask(Currency currency) override;
  void buy(Currency currency);
  void bought(Currency currency);
};
