#pragma once
// One stage of the story: its picture, its three levels with what they cost and give, and the start.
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
  bool dayChangeCheck();  // whether the keeper may stay
  void guide();
  void teachHardMode();
  Ref<StagePanelUI> ui_;
  inline static std::set<int> guideTeamOnce_;  // the keepers who were shown it since the program began
};
