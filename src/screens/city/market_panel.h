#pragma once
// The town's market, with its egg machine and the way to the alchemist's workshop.
#include "screens/shared/places/venue_panel.h"

struct MarketPanelUI;

class MarketPanel : public VenuePanel {
 public:
  static Ref<MarketPanel> getIns() { return Singleton::getInstanceOrCreate<MarketPanel>(); }

  void guide();

 private:
  void created() override;
  void init() override;
  void buyHandler();
  void alchemyHandler();
  Ref<MarketPanelUI> ui_;
  bool firstBuy_ = true;  // true until the first purchase of this visit, which begins with a talk
};
