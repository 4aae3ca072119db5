#pragma once
// The mine of the first city: ore and its guards, expeditions that dig, and the ore shop.
#include "screens/mine/mine_host_panel.h"

struct MinePanelUI;

class MinePanel : public MineHostPanel {
 public:
  static Ref<MinePanel> getIns() { return Singleton::getInstanceOrCreate<MinePanel>(); }

 private:
  void created() override;
  void init() override;
  void goBack() override;
  void update();  // the map, when a stage was opened or won: also by an expedition, which leaves this screen open
  void updateBottom();
  void stagesChanged() { outdated_ = true; }
  void guide();
  void pointAtOre();
  void pointAtExplore();
  void exploreHandler();
  void exchangeHandler();
  Ref<MinePanelUI> ui_;
  bool outdated_ = true;  // the map; layers open also by what is won elsewhere
};
