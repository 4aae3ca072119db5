#pragma once
// Runs the current step of a quest: its story with the keeper's answer, its battle, the report to the server, the story
// after it, and the reward. The panel itself is invisible. It stays open while story, battle and black cover alternate.
//   TaskStartPanel::getIns()->start(task, refTo(this));
// At the end of every run the cover is lifted, the previous screen opens again, and the panel sends "showoutend".
#include "screens/shared/places/battle_flow.h"
#include "ui/popups/trel_pop_panel.h"

class RewardResultVo;
class TaskStepVo;
class TaskVo;

class TaskStartPanel : public TRELPopPanel {
 public:
  TaskStartPanel() : TRELPopPanel(0, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<TaskStartPanel>(); }

  // Closes curPanel during the run, unless the story is transparent. If the step offers a quest and its story has no
  // answer to choose, startStepDefaultAnswer decides whether the quest is accepted. If another story is being told,
  // start() waits for its end. If another step is running, start() does nothing.
  void start(const Ref<TaskVo>& task, const Ref<TRELPopPanel>& curPanel = nullptr, bool startStepDefaultAnswer = false);
  bool running() const;  // also true while the cover is closing, before showing()

  void reset() override;

 private:
  void callBehindCover(const Callback<>& then);
  void playStory(const std::string& story, const Callback<>& then);
  void begin();
  void answered(const std::string& answer);
  void decide();
  void handIn();
  void handedIn(const Ref<RewardResultVo>& reward);
  void fight();
  void setOut();
  void startBattle(const BattleFlow::Over& over);
  void report(const BattleData& data, const BattleFlow::Accepted& accepted, const Callback<>& refused);
  void reported(const BattleFlow::Accepted& accepted, const Value& reward, const Value& reply);
  void battleClosed(bool won);
  void afterStory();
  void afterStoryEnded();
  void completeStep();
  void end();

  Ref<TaskVo> curTask_;
  Ref<TaskStepVo> curStep_;  // the step at the start of the run; TaskCenter may move the quest on during the run
  int stepIndex_ = 0;
  Ref<TRELPopPanel> curPanel_;
  Ref<RewardResultVo> rewardResult_;
  bool startStepAnswer_ = false, stepAnswer_ = true, transparent_ = false;
};
