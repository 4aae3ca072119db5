#pragma once
// The lair of a world boss, which all keepers fight together. The displayed health lags behind the real health: the
// damage that others did between two requests, and that of the keeper's last attempt, is shown as a series of hits.
// When the boss's time is over, the screen shows the reward instead of the boss.
//   BossStagePanel::getIns()->curVo = boss;
//   goTo(BossStagePanel::getIns());
#include "framework/drivers/cooldowner.h"
#include "game/net/background_request.h"
#include "screens/shared/places/venue_panel.h"

class BossVo;
struct BossStagePanelUI;

class BossStagePanel : public VenuePanel {
 public:
  static Ref<BossStagePanel> getIns() { return Singleton::getInstanceOrCreate<BossStagePanel>(); }
  Ref<BossVo> curVo;

 private:
  void created() override;
  void init() override;
  void goBack() override;
  bool findBoss();  // updates curVo; returns false if the boss can't be shown any more
  void listChanged();
  void update();
  void secondUpdate();
  void hpCame();
  void showHit();
  void raiseDust();
  void settleDust();
  void runAndClose();

  void startHandler();
  void realStart();
  void getReward();
  void startTick();
  void helpHandler();
  void rewardHandler();
  void rankHandler();

  Ref<BossStagePanelUI> ui_;
  Cooldowner hpUpdateCd_{0}, hitCd_{0};
  BackgroundRequest hpRequest_{5000};
};
