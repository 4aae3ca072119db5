#pragma once
// The screen of one battle: the field under its bars, the start movie, the pause, the report and the result.
// BattleCenter opens it; whoever asked for the fight sets the callbacks and starts it (BattleTrip does both).
#include "game/centers/adventure/battle_center.h"
#include "game/net/background_request.h"
#include "ui/popups/trel_pop_panel.h"

class BattleData;
class BattleGround;
class BattleGroundUI;
class Clip;
class RewardResultVo;
struct BattleStartTipUI;

inline Hook<const std::string&> showBattleGuide{"battle lesson"};  // "" for the first battle, "2" for a long field

class BattlePanel : public TRELPopPanel, public BlocksBackgroundRequests {
 public:
  BattlePanel() : TRELPopPanel(0, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<BattlePanel>(); }

  void startBuild(const BattleStart& start);
  void battleStartReady();  // music and start movie; the fight begins at a tap, or after a countdown
  void btnPauseHandler();

  // One of the two gets the report, and answers with one of the next three. Without it the result shows at once.
  Callback<const Ref<BattleData>&> onWinCallBack, onLoseCallBack;
  void showWin(const Ref<RewardResultVo>& reward = nullptr, const Value& monsterExps = {});  // grants the reward
  void showLose(const Ref<RewardResultVo>& reward = nullptr);
  void abandon();  // the server didn't take the report: leaves without a result, as after a loss

  Ref<BattleGround> ground;
  Ref<BattleGroundUI> ui;
  Ref<BattleData> battleData;

  void dispose() override;

 protected:
  void created() override;
  void init() override;
  void closeHandler() override { btnPauseHandler(); }

 private:
  void countDown();
  void showTip();
  void playOn();
  void begin();
  void hold(bool held);
  void away(bool gone);
  void yieldToDialogs();
  void settlePause();

  void battleOver();
  void showResult(const Ref<RewardResultVo>& reward);
  void record() const;
  void finish();
  void leave();

  BattleStart start_;
  Ref<Clip> startMov_;
  Ref<BattleStartTipUI> tip_;  // while the movie waits for a tap
  int secondsToStart_ = 0;
  bool held_ = false;   // by the pause popup or a lesson
  bool away_ = false;   // in the background
  bool asked_ = false;  // by a dialog, as after a failed request
};
