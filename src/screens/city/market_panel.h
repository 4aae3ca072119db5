#pragma once
// The town's market: eggs, and the door to the forge.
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
  bool firstBuy_ = true;  // of this visit: it comes with a talk
};
