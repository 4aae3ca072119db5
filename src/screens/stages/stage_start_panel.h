#pragma once
// Runs the battle of a stage, from the start button until the screen that started it is open again. If a quest's step
// waits in the stage, or a random event happens, that takes the place of the battle. The class has no display of its
// own.
//   if (StageStartPanel::checkStage(*stage))
//     StageStartPanel::getIns()->start(stage, 1, refTo(this), on<&MinePanel::update>(this));
#include "screens/shared/places/battle_flow.h"

class RewardResultVo;
class StageVo;
class TRELPopPanel;

class StageStartPanel : public KeeperCenter {
 public:
  static Ref<StageStartPanel> getIns() { return getInstanceOrCreate<StageStartPanel>(); }
  // Shows a message and returns false if the keeper can't start the stage now.
  static bool checkStage(const StageVo& stage, int level = 1);

  // popInPanel closes during the battle. onComplete is called once, whatever has happened.
  void start(const Ref<StageVo>& stage, int level = 1, const Ref<TRELPopPanel>& popInPanel = nullptr,
             const Callback<>& onComplete = {});

 private:
  void started(const Ref<StageVo>& stage, int level, bool isEvent, const Ref<RewardResultVo>& reward,
               const Value& event);
  void eventShown(const Ref<RewardResultVo>& reward, const std::string& hideStageId);
  void fight(const Ref<StageVo>& stage, int level);
  void startBattle(const Ref<StageVo>& stage, int level, const BattleFlow::Over& over);
  void report(const BattleData& data, const BattleFlow::Accepted& accepted, const Callback<>& refused);
  void questStepEnded();
  void overHandler();
  Weak<TRELPopPanel> popInPanel_;
  Callback<> onComplete_;
};
