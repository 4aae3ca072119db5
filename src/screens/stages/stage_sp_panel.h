#pragma once
// A special place of the wild with its own stages, described by a row of stage_sp. The first tap on a stage shows its
// cost and rewards, the second one starts it.
#include "screens/shared/places/venue_panel.h"

class StageVo;
struct StageSpPanelUI;

class StageSpPanel : public VenuePanel {
 public:
  static Ref<StageSpPanel> getIns() { return Singleton::getInstanceOrCreate<StageSpPanel>(); }
  Ref<StageVo> curstage;  // the stage that leads to this place; set it before the screen opens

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
  Value preSelect_;             // the entry that was started last; it is selected again after the battle
  Value curSelectSpStageData_;  // the entry that starts at the next tap on it
};
