#pragma once
// A special place of the wild that has stages of its own, by its row of stage_sp. A tap on a stage tells what it costs
// and gives, a second one starts it.
#include "screens/shared/places/venue_panel.h"

class StageVo;
struct StageSpPanelUI;

class StageSpPanel : public VenuePanel {
 public:
  static Ref<StageSpPanel> getIns() { return Singleton::getInstanceOrCreate<StageSpPanel>(); }
  Ref<StageVo> curstage;  // the place; set it before the screen opens

 private:
  void created() override;
  void init() override;
  void goBack() override;
  void update();
  void redrawCosts();
  void selectStageHandler();
  void showDetails(const Value& entry);
  void start();
  Ref<StageSpPanelUI> ui_;
  Value preSelect_;             // the entry last started: selected again after the fight
  Value curSelectSpStageData_;  // the entry that another tap starts
};
