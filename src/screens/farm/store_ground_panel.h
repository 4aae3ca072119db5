#pragma once
// The ranch, where the keeper comes home to: one room at a time, with its monsters, and the ways to all other places.
// FarmGrounds knows which room that is.
#include "screens/shared/places/hub_panel.h"

class MonMenuUI;
class StoreGround;
struct StoreGroundPanelUI;

class StoreGroundPanel : public HubPanel {
 public:
  static Ref<StoreGroundPanel> getIns() { return Singleton::getInstanceOrCreate<StoreGroundPanel>(); }
  // Who covers the ranch for long without closing it may pause() this, and then resumeOrStart().
  static Ref<StoreGround> ground();

  void guide();
  void showByCurRoom();
  void updateTip();  // who has grown up, and whether the battle team has room
  void init() override;
  void reset() override;

 private:
  void created() override;
  void turn(int rooms);
  void updateInfo();
  void hideTip();
  void activity();
  void deactivity();

  void toMonsters();
  void goOutside();

  void teachSelling();
  void teachAfterDefeat();
  void teachBuilding();
  void firstRun();

  Ref<StoreGroundPanelUI> ui_;
  Ref<MonMenuUI> menu_;
};
