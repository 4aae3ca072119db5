#pragma once
// What the popups that sell a slot and a room have in common: two offers side by side, one for gold and one for gems,
// as the rules sell the next one.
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
  virtual void ask(Currency currency) = 0;  // its button was tapped

  void created() override;
  void init() override;

 private:
  const char* art_;
  Ref<ExpandPanelUI> ui_;
};
