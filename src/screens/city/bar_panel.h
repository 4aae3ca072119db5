#pragma once
// The town's tavern: its egg machines, and whatever events the tables put on its counter.
#include "screens/shared/venue_panel.h"

class BarPanelUI;

class BarPanel : public VenuePanel {
 public:
  static Ref<BarPanel> getIns() { return Singleton::getInstanceOrCreate<BarPanel>(); }

 protected:
  void created() override;
  void init() override;

 private:
  void buyHandler();
  void keHandler();
  Ref<BarPanelUI> ui_;
};
