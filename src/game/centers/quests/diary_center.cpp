/*
 * Keeps track of the stories that the keeper has seen, in the set Master->history->passStory, and
 * builds the list of a quest's stories for replaying them. Both paths go through markSeen, which
 * refuses empty names, so a step without a story leaves no trace in the set or in the list. Master
 * must exist before either is called.
 */
#include "game/centers/quests/diary_center.h"

#include "game/centers/farm/monster_center.h"
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
bool markSeen(const std::string& story) {  // returns false if the name is empty
  if (story.empty()) return false;
  Master->history->passStory.insert(story);
  return true;
}

// `step` is the number of steps that are behind the keeper: with 2, the stories of steps 0 and 1
// are marked and those of step 2 are not. Passing the number of steps marks the whole quest.
void markUpTo(const TaskRow& quest, size_t step) {
  if (!quest.startStep.npc.empty()) markSeen(quest.startStep.story);
  for (size_t done = 0; done < step; ++done)
    for (auto& story : {quest.steps.get(done).story, quest.steps.get(done).afterStory}) markSeen(story);
}
}  // namespace

Ref<DiaryCenter> DiaryCenter::getIns() { return getInstanceOrCreate<DiaryCenter>(); }

void DiaryCenter::autoCheckPassStory() {
  auto& passed = Master->history->passTask;
  for (auto& [typeId, value] : passed) {
    if (auto quest = Table::task_info.find(typeId))
      markUpTo(*quest, quest->steps.size());
    else
      Alert::showMsg(lang("不存在的任务：") + typeId);
  }
  // A received quest is still running, so only the steps before its current one count as seen.
  for (auto& task : Master->tasks)
    if (task->recieved) markUpTo(task->table(), size_t(task->step));
  for (auto& bound : Table::diary_info.storyBindTask.list())
    if (passed.contains(bound["task"].text())) markSeen(bound["story"].text());
}

std::vector<DiaryCenter::Story> DiaryCenter::getTaskAllStory(const std::string& taskTypeId) {
  auto& quest = Table::task_info[taskTypeId];
  std::vector<Story> stories;
  auto add = [&](const std::string& story, const Value& para) {
    if (markSeen(story)) stories.push_back({story, para});
  };
  add(quest.startStep.story, Value::object({}));
  for (auto& [at, step] : quest.steps) {
    auto& goal = step.statusValue;
    // Only a step that asks for items has values of its own; its story can then name the item and
    // the number wanted.
    auto para = step.statusType == TaskStatusType::GET_ITEM
                    ? Value::object({{"itemNum", goal["num"]}, {"itemName", ItemVo::getName(goal["type"].whole())}})
                    : Value::object({});
    add(step.story, para);
    add(step.afterStory, para);
  }
  // The monster's name goes into all the stories at once, after the list is complete. If no
  // monster of this type is found, the name from the monster table is used.
  if (quest.type == TaskType::ENTANGLE_TASK) {
    int type = TaskVo::entangleMonType(taskTypeId);
    auto mon = MonsterCenter::getIns()->getEntangleMonByType(type);
    for (auto& one : stories) one.para.set("monName", mon ? mon->name() : Table::monster_info[type].name);
  }
  return stories;
}

const Value& DiaryCenter::getDiaryCg() const { return Table::diary_info.cgs; }
