/*
 * Takes one step of a quest through its opening story, the player's answer, the hand-in and a
 * closing story. start() stores the task and its step, and the rest is a chain of callbacks from
 * begin() through decide(), handIn() and afterStory() to end(). A branch that stops early must
 * still reach end(), which lifts the cover, closes the panel and brings back the previous screen.
 * Unless the story's script is transparent, a cover hides the change between the stories and the
 * work around them.
 */
#include "screens/shared/task_start_panel.h"

#include "framework/drivers/caller.h"
#include "framework/vu_event.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/model/task_vo.h"
#include "screens/shared/coming_soon.h"
#include "screens/shared/main_menu.h"
#include "screens/shared/reward_show_panel.h"
#include "story/fen_lore.h"
#include "story/story_panel.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

namespace {
// The reward of the step before this one is a draw, for which the egg machine opens.
constexpr const char* FIRST_DRAW_QUEST = "1001006";
constexpr int AFTER_FIRST_DRAW = 4;

// The array exists for its initializers, which register these functions while static objects are
// set up. Senders can then start a step or a story without knowing the panels.
const bool hooked[] = {startTaskStep.shownBy([](const Ref<TaskVo>& task, const Callback<>& done) {
                         TaskStartPanel::getIns()->start(task, MainMenu::getIns()->curPanel());
                         // Called as soon as start() returns, when the step may still be running.
                         // The story hook below differs: it hands `done` on to StoryPanel.
                         done();
                       }),
                       startNpcStory.shownBy([](const std::string& story, const Callback<>& done) {
                         StoryPanel::getIns()->start(story, done);
                       }),
                       bool(PosCenter::taskStepShowing = [] { return TaskStartPanel::getIns()->running(); })};

void liftCover() {
  if (Blacker::getIns()->showing) Blacker::getIns()->hide();
}

void introduceBondedMonster(const TaskVo& task) {
  int type = TaskVo::entangleMonType(task.typeId);
  // If the lookup finds no monster of this type, the name already stored as "monName" is used
  // again.
  auto mon = MonsterCenter::getIns()->getEntangleMonByType(type);
  FenLore::aboutMonster(mon ? mon->shortName() : FenLore::para("monName").text(), type);
}
}  // namespace

void TaskStartPanel::start(const Ref<TaskVo>& task, const Ref<TRELPopPanel>& curPanel, bool startStepDefaultAnswer) {
  // A call during a running step is ignored, and so is a task without a current step, because the
  // lines below read stepVo.
  if (running() || !task->stepVo) return;
  curTask_ = task;
  curStep_ = task->stepVo;
  // The task can move on to its next step before this panel is done, so the step and its number
  // are remembered here. completeStep() needs the old number.
  stepIndex_ = task->step;
  curPanel_ = curPanel;
  startStepAnswer_ = startStepDefaultAnswer;
  stepAnswer_ = true;
  transparent_ = FenLore::getScriptPara(curStep_->story())["transparent"].flag();
  if (task->type() == TaskType::ENTANGLE_TASK) introduceBondedMonster(*task);
  underCover(on<&TaskStartPanel::begin>(this));
}

// Without a cover, `then` runs at once.
void TaskStartPanel::underCover(const Callback<>& then) { transparent_ ? then() : Blacker::getIns()->show(then); }

void TaskStartPanel::tell(const std::string& story, const Callback<>& then) {
  liftCover();
  // The cover returns after the story and before `then`, so the chain continues behind it.
  StoryPanel::getIns()->start(story, on<&TaskStartPanel::underCover>(this, then), nullptr, false);
}

void TaskStartPanel::begin() {
  // A transparent story plays over the current screen, which therefore stays open.
  if (!transparent_ && curPanel_) curPanel_->showOut();
  popIn();
  dim(0);
  // A step without a status type doesn't count as reached here, so its story is told first.
  bool reached = !TaskStatusType::isNone(curStep_->statusType()) && curStep_->isStatusComplete();
  if (!curStep_->isStartStep && (reached || curStep_->story().empty())) return handIn();
  // Only a start step gets this far without a story. With nobody to ask, the default answer from
  // start() decides.
  if (curStep_->story().empty()) return decide();
  if (!curTask_->recieved)
    StoryPanel::getIns()->addEventListener(VuEvent::FEN_EVENT, on<&TaskStartPanel::answered>(this));
  tell(curStep_->story(), on<&TaskStartPanel::decide>(this));
}

void TaskStartPanel::answered(VuEvent& answer) {
  // An answer counts as yes if its text begins with "true", whatever follows. On a later step, a
  // no keeps decide() from handing it in.
  startStepAnswer_ = answer.data.text().starts_with("true");
  if (!curStep_->isStartStep) stepAnswer_ = startStepAnswer_;
}

void TaskStartPanel::decide() {
  // The check avoids creating a StoryPanel just to close it when no story was told.
  if (Singleton::hasIns<StoryPanel>()) StoryPanel::getIns()->endOut();
  // receiveTask() gets this for both of its callbacks, so the panel ends whichever one is called.
  Callback<> over = on<&TaskStartPanel::end>(this);
  if (curStep_->isStartStep)
    startStepAnswer_ ? TaskCenter::getIns()->receiveTask(curTask_->typeId, true, over, over) : end();
  else
    curStep_->isStatusComplete() && stepAnswer_ ? handIn() : end();
}

void TaskStartPanel::handIn() {
  Callback<> over = on<&TaskStartPanel::end>(this);
  if (!curStep_->hasBattle())
    return TaskCenter::getIns()->finishStep(curTask_, false, on<&TaskStartPanel::handedIn>(this), over);
  if (TeamCenter::getIns()->checkTeamVail()) return fight();
  // Lifted first, so that the cover doesn't hide the message.
  liftCover();
  Alert::yes(lang("提示"), lang("当前选择的队伍无法参加战斗！"), over);
}

void TaskStartPanel::handedIn(const Ref<RewardResultVo>& reward) {
  // Only kept for now: end() shows the reward once the closing story is over.
  rewardResult_ = reward;
  afterStory();
}

void TaskStartPanel::fight() { comingSoon("BattlePanel", on<&TaskStartPanel::end>(this)); }

void TaskStartPanel::afterStory() {
  if (curStep_->afterStory().empty()) return completeStep();
  tell(curStep_->afterStory(), on<&TaskStartPanel::afterStoryEnded>(this));
}

void TaskStartPanel::afterStoryEnded() {
  StoryPanel::getIns()->endOut();
  completeStep();
}

void TaskStartPanel::completeStep() {
  TaskCenter::getIns()->completeLocalStep(curTask_, stepIndex_);
  end();
}

void TaskStartPanel::end() {
  // After a transparent story there is nothing to bring back, because begin() left the screen
  // open.
  auto back = transparent_ ? nullptr : curPanel_;
  bool drawn = curTask_->typeId == FIRST_DRAW_QUEST && curTask_->step == AFTER_FIRST_DRAW;
  // The reward is bound to the call, because reset() may clear the field before the delay is over.
  if (rewardResult_ && !drawn) Caller::delayCall(on<&TaskStartPanel::reveal>(this, rewardResult_), 1);
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  // The cover first: the screen that comes back may begin the next step, which wants it again.
  liftCover();
  showOut();
  if (back && !back->showing()) back->popInWith(refTo(this));
}

void TaskStartPanel::reveal(const Ref<RewardResultVo>& reward) { RewardShowPanel::showByVo(*reward); }

// Without this, a later step that brings no reward would show the last one again, since end() only
// tests rewardResult_.
void TaskStartPanel::reset() {
  curTask_ = nullptr;
  curPanel_ = nullptr;
  rewardResult_ = nullptr;
}
