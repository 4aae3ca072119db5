#pragma once
// The town's arena. It shows the keeper's score and rank, and leads to a match, the team, the leaderboard, the exchange
// and last week's reward. The association opens it, and is shown again when it closes.
#include "screens/shared/places/venue_panel.h"

class PveAreaInfoVo;
struct PVEPanelUI;

class PVEPanel : public VenuePanel {
 public:
  static Ref<PVEPanel> getIns() { return Singleton::getInstanceOrCreate<PVEPanel>(); }

 private:
  void created() override;
  void init() override;
  void goBack() override;
  void checkDay();
  void update();
  void showScore();
  void showRank(const char* beforeScore = "");
  void scoreRises();
  void rankChanges();
  void updateWeekReward();
  void startHandler();
  void teamHandler();
  void exchangeHandler();
  void rankHandler();
  void helpHandler();
  void medalHandler();
  void weekRewardHandler();
  void claimWeekReward();
  Ref<PVEPanelUI> ui_;
  Ref<PveAreaInfoVo> curArea_;
};
