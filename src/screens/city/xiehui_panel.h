#pragma once
// The town's branch of the keepers' association: commissions, exchange of growth values and, in some towns, the arena.
#include "screens/shared/places/venue_panel.h"

struct XiehuiPanelUI;

class XiehuiPanel : public VenuePanel {
 public:
  static Ref<XiehuiPanel> getIns() { return Singleton::getInstanceOrCreate<XiehuiPanel>(); }
  void guide();

 private:
  void created() override;
  void init() override;
  void switchHandler();
  void pveHandler();
  Ref<XiehuiPanelUI> ui_;
};
