#pragma once
// One stage of the story, with its picture, its three levels, their costs and rewards, and the start button.
#include <set>

#include "screens/shared/places/venue_panel.h"

class StageVo;
struct StagePanelUI;

class StagePanel : public VenuePanel {
 public:
  static Ref<StagePanel> getIns() { return Singleton::getInstanceOrCreate<StagePanel>(); }
  Ref<StageVo> curstage;  // set it before the screen opens
  int curlevel = 1;

 private:
  void created() override;
  void init() override;
  void goBack() override;
  void update();
  void updateNext();
  void selectLevel(int level);
  void levelHandler(int level);
  void start();
  void nextHandler();
  void showNext();
  bool dayChangeCheck();  // returns false, and sends the keeper back to the map, if the stage has closed
  void guide();
  void teachHardMode();
  Ref<StagePanelUI> ui_;
  // Ids of the keepers who have seen the hint about the team since the program started.
  inline static std::set<int> guideTeamOnce_;
};
