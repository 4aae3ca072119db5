#pragma once
// The screen of one battle: the field, the bars above it, the start movie, the pause, the report and the result.
// BattleCenter opens it. The code that requested the fight, usually BattleFlow, then sets the callbacks and calls
// battleStartReady().
#include "game/centers/adventure/battle_center.h"
#include "game/net/background_request.h"
#include "ui/popups/trel_pop_panel.h"

class BattleData;
class BattleGround;
class BattleGroundUI;
class Clip;
class RewardResultVo;
struct BattleStartTipUI;

inline Hook<const std::string&> showBattleGuide{
    "battle lesson"};  // argument: "" for the first battle, "2" for a long field

class BattlePanel : public TRELPopPanel, public BlocksBackgroundRequests {
 public:
  BattlePanel() : TRELPopPanel(0, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<BattlePanel>(); }

  void startBuild(const BattleStart& start);
  void battleStartReady();  // plays music and start movie; the fight begins at a tap, or after a countdown
  void btnPauseHandler();

  // When the battle ends, the panel calls one of these callbacks with the report. The callback must then call
  // showWin(), showLose() or abandon(). If the callback is empty, the panel shows the result immediately.
  Callback<const Ref<BattleData>&> onWinCallBack, onLoseCallBack;
  void showWin(const Ref<RewardResultVo>& reward = nullptr, const Value& monsterExps = {});  // grants the reward
  void showLose(const Ref<RewardResultVo>& reward = nullptr);
  void abandon();  // the server rejected the report: leaves without a result, as after a loss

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
  void setPopupPause(bool on);
  void setInBackground(bool on);
  void checkDialogs();
  void updatePaused();

  void battleOver();
  void showResult(const Ref<RewardResultVo>& reward);
  void record() const;
  void finish();
  void leave();

  BattleStart start_;
  Ref<Clip> startMov_;
  Ref<BattleStartTipUI> tip_;  // shown while the movie waits for a tap
  int secondsToStart_ = 0;
  bool popupPause_ = false;    // paused by the pause popup or a tutorial
  bool inBackground_ = false;  // the game is in the background
  bool dialogOpen_ = false;    // paused by a dialog, for example after a failed request
};
