#pragma once
// The town's tavern: its egg machines, and whatever events the tables put on its counter.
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
