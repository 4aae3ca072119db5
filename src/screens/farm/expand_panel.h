#pragma once
// What the popups that sell a slot and a room have in common: two offers side by side, one for gold and one for gems,
// each from the row of a price table that the earlier purchases with that currency lead to.
#include "screens/shared/purchase.h"
#include "ui/popups/trel_pop_panel.h"

class ExpandPanelUI;

class ExpandPanel : public TRELPopPanel {
 public:
  void update();

 protected:
  struct Offer {
    enum State { OPEN, SOLD_OUT, UNKNOWN } state;  // UNKNOWN: the keeper hasn't learnt of it yet
    int bought;                                    // so far
    int price, level;
  };
  // Sold out without a row, or with a price below `least`.
  static Offer offerOf(Price::Currency currency, int bought, const Value& row, int least);

  explicit ExpandPanel(const char* art) : art_(art) {}
  virtual Offer offer(Price::Currency currency) const = 0;
  virtual std::string priceText(Price::Currency currency) const;
  virtual void ask(Price::Currency currency) = 0;  // its button was tapped

  void created() override;
  void init() override;

 private:
  const char* art_;
  Ref<ExpandPanelUI> ui_;
};
