#pragma once
// The town's tavern, with its egg machines and the event buttons from the tables.
#include "screens/shared/places/venue_panel.h"

struct BarPanelUI;

class BarPanel : public VenuePanel {
 public:
  static Ref<BarPanel> getIns() { return Singleton::getInstanceOrCreate<BarPanel>(); }

 private:
  void created() override;
  void init() override;
  void buyHandler();
  void keHandler();
  Ref<BarPanelUI> ui_;
};
