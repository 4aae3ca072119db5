#pragma once
// The ranch, which is the keeper's home. It shows one room with its monsters, and has buttons to all other places.
// FarmGrounds stores which room is shown.
#include "screens/shared/places/hub_panel.h"

class MonMenuUI;
class StoreGround;
struct StoreGroundPanelUI;

class StoreGroundPanel : public HubPanel {
 public:
  static Ref<StoreGroundPanel> getIns() { return Singleton::getInstanceOrCreate<StoreGroundPanel>(); }
  // A screen that covers the ranch for a long time can pause() the ground, and must then call resumeOrStart().
  static Ref<StoreGround> ground();

  void guide();
  void showByCurRoom();
  void updateTip();  // shows whether monsters have grown up, and whether the battle team has an empty place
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
