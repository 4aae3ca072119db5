#pragma once
// Plays the current step of a quest: its story and the keeper's answer, its battle, the word to the server, the story
// after it, the reward. It shows nothing itself; it holds the screen while story, battle and black cover take turns.
//   TaskStartPanel::getIns()->start(task, refTo(this));
// Every way ends with the cover lifted, the screen back, and "showoutend".
#include "screens/shared/places/battle_trip.h"
#include "ui/popups/trel_pop_panel.h"

class RewardResultVo;
class TaskStepVo;
class TaskVo;

class TaskStartPanel : public TRELPopPanel {
 public:
  TaskStartPanel() : TRELPopPanel(0, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<TaskStartPanel>(); }

  // curPanel closes meanwhile, unless the story is transparent. An offer whose story gives no answer takes the default.
  // Waits for the end of a story that is being told, and does nothing while another step runs.
  void start(const Ref<TaskVo>& task, const Ref<TRELPopPanel>& curPanel = nullptr, bool startStepDefaultAnswer = false);
  bool running() const;  // already while the cover falls, before it is showing()

  void reset() override;

 private:
  void underCover(const Callback<>& then);
  void tell(const std::string& story, const Callback<>& then);
  void begin();
  void answered(const std::string& answer);
  void decide();
  void handIn();
  void handedIn(const Ref<RewardResultVo>& reward);
  void fight();
  void setOut();
  void startBattle(const BattleTrip::Over& over);
  void report(const BattleData& data, const BattleTrip::Accepted& accepted, const Callback<>& refused);
  void reported(const BattleTrip::Accepted& accepted, const Value& reward, const Value& reply);
  void battleClosed(bool won);
  void afterStory();
  void afterStoryEnded();
  void completeStep();
  void end();

  Ref<TaskVo> curTask_;
  Ref<TaskStepVo> curStep_;  // as the run found it: the centre may move the quest on meanwhile
  int stepIndex_ = 0;
  Ref<TRELPopPanel> curPanel_;
  Ref<RewardResultVo> rewardResult_;
  bool startStepAnswer_ = false, stepAnswer_ = true, transparent_ = false;
};
