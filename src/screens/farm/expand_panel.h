#pragma once
// The base of the popups that sell slots and rooms. It shows two offers side by side, one for gold and one for gems.
// Derived classes get them from game/rules/places.h.
#include "game/rules/places.h"
#include "ui/popups/trel_pop_panel.h"

struct ExpandPanelUI;

class ExpandPanel : public TRELPopPanel {
 public:
  void update();

 protected:
  explicit ExpandPanel(const char* art) : art_(art) {}
  virtual Offer offer(Currency currency) const = 0;
  virtual std::string priceText(Currency currency) const;
  virtual void ask(Currency currency) = 0;  // called when the player taps the offer in this currency

  void created() override;
  void init() override;

 private:
  const char* art_;
  Ref<ExpandPanelUI> ui_;
};
