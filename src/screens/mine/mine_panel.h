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
  // Builds the map again if a stage has been opened or won. Also called when the player closes the expeditions, because
  // they can open stages, too.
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
