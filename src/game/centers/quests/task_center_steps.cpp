// The steps of a quest: detecting that a goal is reached, handing it in, and moving on.
#include <algorithm>
#include <set>

#include "framework/drivers/caller.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/keeper_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/cp.h"
#include "game/model/item_vo.h"
#include "game/model/qel_event.h"
#include "game/model/task_vo.h"
#include "game/net/net_task.h"
#include "game/rules/quests.h"
#include "game/tables/named_rows.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// After this step of the quest GQuest::FIRST_DRAW, an egg machine opens with this delay in ms.
constexpr int FIRST_DRAW_STEP = 3, FIRST_DRAW_DELAY = 200;
// Called after a delay, during which the keeper may have logged out; then there is nobody to show
// the machine to.
void openFirstDraw() {
  if (Master) showGacha("task1"_machine);
}

// No value means that the step takes neither items nor monsters, and finishStep then sends an
// empty Value. An empty list is different: the step does take something, but none was found.
std::optional<std::vector<int64_t>> idsToHandIn(const TaskStepVo& step) {
  int type = step.statusValue()["type"].whole(), num = step.statusValue()["num"].whole();
  if (step.requiresItems()) return BagCenter::getIns()->getIdsByType(type, num);
  if (step.requiresGrownMonsters()) return MonsterCenter::getIns()->getTaskMonsterMode2(type, num);
  return {};
}

// Spreads the amount over several bag entries. To take 5 from entries holding 3 and 4, it takes 3
// from the first and 2 from the second. Entries that are gone by now are skipped.
void takeItems(const std::vector<int64_t>& ids, int count) {
  auto bag = BagCenter::getIns();
  for (auto id : ids) {
    auto item = bag->getById(id);
    if (!item || count <= 0) continue;
    int taken = std::min(count, item->num);
    bag->subNum(id, taken, true, "交出了");
    count -= taken;
  }
}

// Repeats on the client what the hand-in costs: money, items and the monsters that leave. It runs
// only after the server has accepted the step.
void takeGoal(const Deliver& goal) {
  auto cost = goal.price();
  MasterCenter::getIns()->addMoney(-cost.money, true);
  for (auto& item : cost.items) takeItems(goal.ids, item.num);
  MonsterCenter::getIns()->removeLocalMonsters(goal.leaving());
}

// Decides whether handing in also moves the quest on. A step with a battle doesn't. One without a
// story does. One with a story does only if it has a real goal and no story after it; otherwise
// completeLocalStep must be called separately.
bool endsWithHandIn(const TaskStepVo& step) {
  return !step.hasBattle() &&
         (step.story().empty() || (step.statusType() != TaskStatusType::NONE && step.afterStory().empty()));
}

// Returns the received quests whose current goal is of this kind and has this value under `key`.
std::vector<Ref<TaskVo>> waitingFor(const char* kind, const char* key = nullptr, const Value& value = {}) {
  std::vector<Ref<TaskVo>> all;
  for (auto& task : Master->tasks) {
    auto& step = task->stepVo;
    if (task->recieved && step && step->statusType() == kind && (!key || step->statusValue()[key] == value))
      all.push_back(task);
  }
  return all;
}

struct AnnouncedGoals : KeeperCenter {
  static auto getIns() { return getInstanceOrCreate<AnnouncedGoals>(); }
  std::set<std::pair<int, int>> all;  // ids of quests, and their steps
};

// A step that ends with a story stays at its reached goal until the keeper has spoken to somebody. What he gains
// meanwhile isn't announced.
void announceGoal(const TaskVo& task) {
  // emplace reports false for a pair that is already in the set, so each step is announced once.
  // The step is part of the pair, so the quest's next goal gets its own message.
  if (AnnouncedGoals::getIns()->all.emplace(task.id, task.step).second)
    Alert::showMsg(lang("任务 {0} 目标达成！", CP::task(task.name())));
}
}  // namespace

void TaskCenter::finishStep(const Ref<TaskVo>& task, bool showReward, const HandedIn& done, const Refused& refused) {
  // The id is reserved in the condition itself. A quest without a current step fails before that
  // and leaves no id behind; a second call during a running request fails because the id is
  // already there.
  if (!task->stepVo || !handingIn_.insert(task->id).second) return refused();
  auto ids = idsToHandIn(*task->stepVo);
  // Step and ids are stored with the request, because the quest and the bag may have changed by
  // the time of the reply.
  HandIn handIn{task, task->step, ids.value_or(std::vector<int64_t>()), showReward};
  NetTask::getIns()->finishStep(task->id, task->typeId, ids ? listOf(*ids) : Value(), {},
                                on<&TaskCenter::handedIn>(this, handIn, done),
                                on<&TaskCenter::handInRefused>(this, task->id, refused));
}

// The id is released first, so that `refused` may hand in the same quest again.
void TaskCenter::handInRefused(int id, const Refused& refused) {
  handingIn_.erase(id);
  refused();
}

void TaskCenter::handedIn(const HandIn& handIn, const HandedIn& done, const Value& reward, const Value& reply) {
  auto& task = handIn.task;
  // Taken from the step that was handed in, not from the quest's current step, which may be a
  // later one by now.
  auto step = task->getStepVo(handIn.step);
  // Must come before the reward is applied: a reward can reach further goals, and handInNext does
  // nothing while one of its quests is still listed here.
  handingIn_.erase(task->id);
  task->stepValue = reply["taskStepValue"].whole();
  takeGoal({*step, handIn.ids});
  if (endsWithHandIn(*step))
    completeLocalStep(task, handIn.step);
  else
    announce(QELEvent::TASK_CHANGE);
  auto result = reward.none() ? nullptr
                              : RewardCenter::getIns()->getRewardByData(
                                    reward, handIn.showReward ? RewardCenter::ALERT : RewardCenter::SILENT);
  MasterCenter::getIns()->addTi(-reply["costTi"].whole());
  done(result);
}

// A late or repeated call is harmless: if step 2 is reported while the quest is already at step 3,
// nothing happens.
void TaskCenter::completeLocalStep(const Ref<TaskVo>& task, int step) {
  if (!task->stepVo || task->step != step) return;
  // Must precede enter(), which replaces the current step and with it the list of stages to
  // unlock.
  StageCenter::getIns()->unlockLocalStages(task->stepVo->unlockStages(), true);
  if (task->typeId == GQuest::FIRST_DRAW && step == FIRST_DRAW_STEP)
    Caller::delayCall(on<&openFirstDraw>(), FIRST_DRAW_DELAY);
  task->enter(step + 1);
  auto name = CP::task(task->name());
  // After the last step there is no stepVo any more, which selects the message for a completed
  // quest.
  Alert::showMsg(task->stepVo ? lang("任务 {0} 有更新！", name) : lang("任务 {0} 完成！", name));
  announce(QELEvent::TASK_CHANGE);
}

// Goals that were complete before are filtered out ahead of fin(key). Repeating the action
// therefore shows no message, and the result is true only if some quest was still waiting for it.
bool TaskCenter::activityLockStatus(const std::string& key) {
  auto tasks = waitingFor(TaskStatusType::SYS_LOCK, "key", key);
  std::erase_if(tasks, [](auto& task) { return task->stepVo->isStatusComplete(); });  // announced earlier
  for (auto& task : tasks) announceGoal(*task);
  if (!tasks.empty()) GuideCenter::getIns()->fin(key);
  return !tasks.empty();
}

void TaskCenter::activityMonsterNum(int monType) {
  checkGoals(waitingFor(TaskStatusType::GET_MONSTER, "type", monType), true);
}
void TaskCenter::activityItemNum(int itemType) {
  checkGoals(waitingFor(TaskStatusType::GET_ITEM, "type", itemType), false);
}
void TaskCenter::activityMoneyNum() { checkGoals(waitingFor(TaskStatusType::GET_MONEY), false); }

// Announces all reached goals at once, while the hand-ins go one by one. A quest with a running
// request still shows its old step, so it is skipped here.
void TaskCenter::checkGoals(const std::vector<Ref<TaskVo>>& tasks, bool showReward) {
  for (auto& task : tasks)
    if (!handingIn_.contains(task->id) && task->stepVo->isStatusComplete()) announceGoal(*task);
  handInNext(tasks, showReward);
}

// Hands in the current steps of these quests one after the other. All of them require the same items or monsters, and
// the keeper may not have enough for two steps.
void TaskCenter::handInNext(const std::vector<Ref<TaskVo>>& tasks, bool showReward) {
  // If one of these quests is already being handed in, the whole round is dropped, because the
  // running request may use up the same items.
  if (std::ranges::any_of(tasks, [&](auto& task) { return handingIn_.contains(task->id); })) return;
  auto next = std::ranges::find_if(tasks, [](auto& task) { return task->stepVo && task->stepVo->canStepComplete(); });
  // The rest of the list continues as the `done` of this hand-in, when its cost has been deducted.
  // With 8 items and two quests that need 5 each, the first takes 5 and the second no longer
  // passes canStepComplete with the 3 left. A refusal ends the chain.
  if (next != tasks.end())
    finishStep(*next, showReward, on<&TaskCenter::handInNext>(this, std::vector(next + 1, tasks.end()), showReward));
}
