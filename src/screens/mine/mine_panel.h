#pragma once
// The mine of the first town, with ore and its guards, expeditions for mining, and the ore shop.
#include "screens/mine/mine_host_panel.h"

struct MinePanelUI;

class MinePanel : public MineHostPanel {
 public:
  static Ref<MinePanel> getIns() { return Singleton::getInstanceOrCreate<MinePanel>(); }

 private:
  void created() override;
  void init() override;
  void goBack() override;
  // Builds the map again if a stage was opened or won. Expeditions can do that, too, and they leave this screen open.
  void update();
  void updateBottom();
  void stagesChanged() { outdated_ = true; }
  void guide();
  void pointAtOre();
  void pointAtExplore();
  void exploreHandler();
  void exchangeHandler();
  Ref<MinePanelUI> ui_;
  bool outdated_ = true;  // the map has to be built again; battles in other places can also open layers
};
