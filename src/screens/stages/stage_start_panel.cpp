/*
 * Takes a stage from the start button to the callback of its screen. start() gives way to a
 * waiting quest step. Otherwise the answer to startStage() decides in started() between a battle
 * and a random event, and an event can lead to a reward, a hidden battle or straight to the end.
 * The paths meet in overHandler(). popInPanel_ and onComplete_ belong to the current run, so only
 * one run can be under way at a time.
 */
#include "screens/stages/stage_start_panel.h"

#include "game/centers/adventure/battle_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/model/battle/battle_data.h"
#include "game/model/random_event_vo.h"
#include "game/model/stage_vo.h"
#include "game/rules/adventures.h"
#include "screens/events/ran_event_img_panel.h"
#include "screens/events/ran_event_story_panel.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

bool StageStartPanel::checkStage(const StageVo& stage, int level) {
  // The price comes before the team: a keeper who lacks both is told about the price.
  auto lack = lackOf(EnterStage{make<StageVo>(stage.id), level}.price());
  if (!lack) return TeamCenter::getIns()->checkTeamVail(Master->curBattleTeam, true);
  Alert::yes(lang("提示"), lang(lack));
  return false;
}

void StageStartPanel::start(const Ref<StageVo>& stage, int level, const Ref<TRELPopPanel>& popInPanel,
                            const Callback<>& onComplete) {
  popInPanel_ = popInPanel;
  onComplete_ = onComplete;
  // The place includes the level, so a quest waiting at level 2 doesn't replace the battle of
  // level 1.
  if (auto quest = TaskCenter::getIns()->getTaskByPosition(stage->place(level))) {
    auto runner = TaskStartPanel::getIns();
    runner->addEventListener(PanelEvent::SHOW_OUT_END, on<&StageStartPanel::questStepEnded>(this));
    return runner->start(quest, popInPanel);
  }
  StageCenter::getIns()->startStage(stage->id, level, on<&StageStartPanel::started>(this, stage, level),
                                    on<&StageStartPanel::overHandler>(this));
}

void StageStartPanel::questStepEnded() {
  // TaskStartPanel is shared with other screens. A listener left on it would call overHandler() at
  // the end of their quest steps too.
  TaskStartPanel::getIns()->removeEventListener(PanelEvent::SHOW_OUT_END, on<&StageStartPanel::questStepEnded>(this));
  overHandler();
}

void StageStartPanel::started(const Ref<StageVo>& stage, int level, bool isEvent, const Ref<RewardResultVo>& reward,
                              const Value& event) {
  if (!isEvent) return fight(stage, level);
  auto found = make<RandomEventVo>(event["typeId"].text());
  Callback<> shown = on<&StageStartPanel::eventShown>(this, reward, event["hideStageId"].text());
  // If the player declines, the hidden battle is skipped. The reward is shown anyway, because the server has already
  // granted it.
  if (found->hasStory())
    RanEventStoryPanel::getIns()->startEvent(*found, nullptr, shown,
                                             on<&StageStartPanel::eventShown>(this, reward, std::string()));
  else
    make<RanEventImgPanel>()->startShow(*found, false, shown);
}

void StageStartPanel::eventShown(const Ref<RewardResultVo>& reward, const std::string& hideStageId) {
  Alert::resumeMsg();
  // A reward goes first: the hidden battle is then left out, even if an id was given. Without a
  // reward, an empty id or a stage that isn't found ends the run.
  if (reward) return RewardShowPanel::showByVo(*reward, on<&StageStartPanel::overHandler>(this));
  auto hidden = hideStageId.empty() ? nullptr : StageCenter::getIns()->getStage(hideStageId);
  hidden ? fight(hidden, 1) : overHandler();
}

void StageStartPanel::fight(const Ref<StageVo>& stage, int level) {
  BattleFlow::go({.start = on<&StageStartPanel::startBattle>(this, stage, level),
                  .from = popInPanel_,
                  .won = on<&StageStartPanel::report>(this),
                  .over = on<&StageStartPanel::overHandler>(this)});
}

void StageStartPanel::startBattle(const Ref<StageVo>& stage, int level, const BattleFlow::Over& over) {
  auto position = make<BattlePosition>();
  position->battleType = BattleType::STAGE_BATTLE;
  position->stageId = stage->id;
  position->stageLevel = std::to_string(level);
  BattleCenter::getIns()->startBattle(position, position->getBattleData(), position->getRewardData(), over);
}

void StageStartPanel::report(const BattleData& data, const BattleFlow::Accepted& accepted, const Callback<>& refused) {
  // Reduces the four values of the answer to the two that the battle flow takes. `accepted` is
  // captured by value, because the answer can arrive after report() has returned.
  auto passed = [accepted](const Ref<RewardResultVo>& reward, int, const Value&, const Value& monsterExp) {
    accepted(reward, monsterExp);
  };
  StageCenter::getIns()->finishStageBattle(data.getObj(), on(this, passed), refused);
}

// Empties onComplete_ before calling it, so it can't run twice, and a start() made from inside the
// callback keeps the new onComplete_ that it sets.
void StageStartPanel::overHandler() { std::exchange(onComplete_, {})(); }
