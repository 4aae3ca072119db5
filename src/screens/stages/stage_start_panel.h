#pragma once
// Carries a stage's fight from the start button back into the screen that asked for it. What happens may also be a
// quest's step that waits there, or a random event. It shows nothing itself.
//   if (StageStartPanel::checkStage(*stage))
//     StageStartPanel::getIns()->start(stage, 1, refTo(this), on<&MinePanel::update>(this));
#include "screens/shared/places/battle_trip.h"

class RewardResultVo;
class StageVo;
class TRELPopPanel;

class StageStartPanel : public KeeperCenter {
 public:
  static Ref<StageStartPanel> getIns() { return getInstanceOrCreate<StageStartPanel>(); }
  static bool checkStage(const StageVo& stage, int level = 1);  // tells the player why not

  // popInPanel closes when the battle opens, and opens again after it. onComplete comes once, whatever has happened.
  void start(const Ref<StageVo>& stage, int level = 1, const Ref<TRELPopPanel>& popInPanel = nullptr,
             const Callback<>& onComplete = {});

 private:
  void started(const Ref<StageVo>& stage, int level, bool isEvent, const Ref<RewardResultVo>& reward,
               const Value& event);
  void eventShown(const Ref<RewardResultVo>& reward, const std::string& hideStageId);
  void fight(const Ref<StageVo>& stage, int level);
  void startBattle(const Ref<StageVo>& stage, int level, const BattleTrip::Over& over);
  void report(const BattleData& data, const BattleTrip::Accepted& accepted, const Callback<>& refused);
  void questStepEnded();
  void overHandler();
  Weak<TRELPopPanel> popInPanel_;
  Callback<> onComplete_;
};
