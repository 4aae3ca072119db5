#include "screens/shared/places/task_start_panel.h"

#include "framework/drivers/caller.h"
#include "framework/drivers/scope.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/battle/battle_data.h"
#include "game/model/guide_ids.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/model/task_vo.h"
#include "game/net/net_battle.h"
#include "game/net/net_task.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "story/fen_lore.h"
#include "story/story_panel.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

namespace {
// The quest's step after the first draw at the egg machine. When the quest reaches this step, no reward panel is shown,
// because the reward is the draw itself: the egg machine opens.
constexpr int AFTER_FIRST_DRAW = 4;

const bool taskStartHooked[] = {startTaskStep.shownBy([](const Ref<TaskVo>& task, const Callback<>& done) {
                                  TaskStartPanel::getIns()->start(task, MainMenu::getIns()->curPanel());
                                  done();
                                }),
                                startNpcStory.shownBy([](const std::string& story, const Callback<>& done) {
                                  StoryPanel::getIns()->start(story, on(Blacker::getIns().get(), [done] {
                                                                Blacker::getIns()->hideAndAwaitCalm();
                                                                done();
                                                              }));
                                }),
                                bool(PosCenter::taskStepShowing = [] { return TaskStartPanel::getIns()->running(); })};

void liftCover() {
  if (Blacker::getIns()->showing) Blacker::getIns()->hide();
}

void rewardClosed() {
  if (!Blacker::getIns()->showing) Blacker::getIns()->hideAndAwaitCalm();  // otherwise the next step has begun
}

void introduceBondedMonster(const TaskVo& task) {
  if (auto mon = MonsterCenter::getIns()->getEntangleMonByType(TaskVo::entangleMonType(task.typeId)))
    FenLore::para("monName", mon->shortName());
}
}  // namespace

// Also returns false if other code has lifted the black cover before it was fully closed: that cancels the run.
bool TaskStartPanel::running() const { return showing() || (curTask_ && Blacker::getIns()->showing); }

void TaskStartPanel::start(const Ref<TaskVo>& task, const Ref<TRELPopPanel>& curPanel, bool startStepDefaultAnswer) {
  if (running() || !task->stepVo) return;
  if (StoryPanel::telling())  // waits for the end of the other story, whose panel would be covered by this one
    return Caller::delayCall(on<&TaskStartPanel::start>(this, task, curPanel, startStepDefaultAnswer), 100);
  curTask_ = task;
  curStep_ = task->stepVo;
  stepIndex_ = task->step;
  curPanel_ = curPanel;
  startStepAnswer_ = startStepDefaultAnswer;
  stepAnswer_ = true;
  transparent_ = FenLore::getScriptPara(curStep_->story())["transparent"].flag();
  if (task->type() == TaskType::ENTANGLE_TASK) introduceBondedMonster(*task);
  callBehindCover(on<&TaskStartPanel::begin>(this));
}

void TaskStartPanel::callBehindCover(const Callback<>& then) { transparent_ ? then() : Blacker::getIns()->show(then); }

void TaskStartPanel::playStory(const std::string& story, const Callback<>& then) {
  liftCover();
  StoryPanel::getIns()->start(story, on<&TaskStartPanel::callBehindCover>(this, then),
                              {.blackShow = false, .answered = on<&TaskStartPanel::answered>(this)});
}

void TaskStartPanel::begin() {
  // If another story has begun while the cover was closing, calls start() again, which waits for the end of the story.
  if (Singleton::hasIns<StoryPanel>() && StoryPanel::getIns()->showing()) {
    liftCover();
    return start(std::exchange(curTask_, nullptr), curPanel_, startStepAnswer_);
  }
  if (!transparent_ && curPanel_) curPanel_->showOut();
  popIn();
  dim(0);
  bool reached = !TaskStatusType::isNone(curStep_->statusType()) && curStep_->isStatusComplete();
  if (!curStep_->isStartStep && (reached || curStep_->story().empty())) return handIn();
  if (curStep_->story().empty()) return decide();
  playStory(curStep_->story(), on<&TaskStartPanel::decide>(this));
}

void TaskStartPanel::answered(const std::string& answer) {
  if (curTask_->recieved) return;
  startStepAnswer_ = answer.starts_with("true");
  if (!curStep_->isStartStep) stepAnswer_ = startStepAnswer_;
}

void TaskStartPanel::decide() {
  if (Singleton::hasIns<StoryPanel>()) StoryPanel::getIns()->endOut();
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
  liftCover();
  Alert::yes(lang("提示"), lang("当前选择的队伍无法参加战斗！"), over);
}

void TaskStartPanel::handedIn(const Ref<RewardResultVo>& reward) {
  rewardResult_ = reward;
  afterStory();
}

void TaskStartPanel::fight() {
  NetBattle::getIns()->startBattle(BattleType::TASK_BATTLE, curTask_->typeId, "", on<&TaskStartPanel::setOut>(this),
                                   on<&TaskStartPanel::end>(this));
}

void TaskStartPanel::setOut() {
  BattleFlow::go({.start = on<&TaskStartPanel::startBattle>(this),
                  .won = on<&TaskStartPanel::report>(this),
                  .over = on<&TaskStartPanel::battleClosed>(this),
                  .blackTime = 600,
                  .farmMusic = false});
}

void TaskStartPanel::startBattle(const BattleFlow::Over& over) {
  auto position = make<BattlePosition>();
  position->battleType = BattleType::TASK_BATTLE;
  position->taskTypeId = curTask_->typeId;
  position->taskStep = stepIndex_;
  BattleCenter::getIns()->startBattle(position, curStep_->battle(), curStep_->reward(), over);
}

void TaskStartPanel::report(const BattleData& data, const BattleFlow::Accepted& accepted, const Callback<>& refused) {
  NetTask::getIns()->finishStep(curTask_->id, curTask_->typeId, {}, data.getObj(),
                                on<&TaskStartPanel::reported>(this, accepted), refused);
}

void TaskStartPanel::reported(const BattleFlow::Accepted& accepted, const Value& reward, const Value& reply) {
  accepted(reward.none() ? nullptr : RewardCenter::getRewardResultVoByData(reward), reply["monsterExpInfos"]);
  curTask_->stepValue = reply["taskStepValue"].whole();
  if (auto stage = curStep_->isStageBattle())
    StageCenter::getIns()->passLocalStage(stage->stageid, stage->level, reply["costTi"].whole(), reply["unlockStage"],
                                          reply["lockStage"]);
}

void TaskStartPanel::battleClosed(bool won) {
  if (!won) return end();
  auto story = curStep_->afterStory();
  if (!story.empty() && !FenLore::hasScript(story)) {
    Alert::yes(lang("错误"), lang("不存在的剧本：") + story, on<&TaskStartPanel::completeStep>(this));
    return;
  }
  if (!FenLore::getScriptPara(story)["stopBgm"].flag()) SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  afterStory();
}

void TaskStartPanel::afterStory() {
  if (curStep_->afterStory().empty()) return completeStep();
  playStory(curStep_->afterStory(), on<&TaskStartPanel::afterStoryEnded>(this));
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
  auto back = transparent_ ? nullptr : curPanel_;  // a transparent story doesn't close the screen
  bool drawn = curTask_->typeId == GQuest::FIRST_DRAW && curTask_->step == AFTER_FIRST_DRAW;
  bool rewarded = rewardResult_ && !drawn;
  if (rewarded)
    Caller::delayCall(on(this, [reward = rewardResult_] { RewardShowPanel::showByVo(*reward, on<&rewardClosed>()); }),
                      1);
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  // Lifts the cover before the previous screen opens again, because that screen may start the next step, which closes
  // the cover. hideAndAwaitCalm() ignores further taps of a player who taps quickly through the talk. Such a tap could
  // start a fight, or hand in the next commission, which may cost a monster. If there is a reward, it takes taps at
  // once, and the screen below it waits.
  rewarded ? Blacker::getIns()->hide() : Blacker::getIns()->hideAndAwaitCalm();
  showOut();
  if (back) back->reopen(refTo(this));
}

void TaskStartPanel::reset() {
  curTask_ = nullptr;
  curPanel_ = nullptr;
  rewardResult_ = nullptr;
}
