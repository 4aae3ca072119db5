#include "game/centers/quests/diary_center.h"

#include "game/centers/farm/monster_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr const char* STORIES_OF_A_STEP[] = {"story", "afterStory"};

bool markSeen(const Value& story) {  // false: there is none
  if (story.text().empty()) return false;
  Master->history->passStory.insert(story.text());
  return true;
}

void markUpTo(const Value& quest, size_t step) {
  if (!quest["startStep"]["npc"].text().empty()) markSeen(quest["startStep"]["story"]);
  for (size_t done = 0; done < step; ++done)
    for (auto key : STORIES_OF_A_STEP) markSeen(quest["steps"][done][key]);
}
}  // namespace

Ref<DiaryCenter> DiaryCenter::getIns() { return getInstanceOrCreate<DiaryCenter>(); }

void DiaryCenter::autoCheckPassStory() {
  auto& passed = Master->history->passTask;
  for (auto& [typeId, value] : passed) {
    if (auto quest = Table::task_info.find(typeId))
      markUpTo(*quest, (*quest)["steps"].list().size());
    else
      Alert::showMsg(lang("不存在的任务：") + typeId);
  }
  for (auto& task : Master->tasks)
    if (task->recieved) markUpTo(task->table(), size_t(task->step));
  for (auto& bound : Table::diary_info["storyBindTask"].list())
    if (passed.contains(bound["task"].text())) markSeen(bound["story"]);
}

std::vector<DiaryCenter::Story> DiaryCenter::getTaskAllStory(const std::string& taskTypeId) {
  auto& quest = Table::task_info[taskTypeId];
  std::vector<Story> stories;
  auto add = [&](const Value& story, const Value& para) {
    if (markSeen(story)) stories.push_back({story.text(), para});
  };
  add(quest["startStep"]["story"], Value::object({}));
  for (auto& step : quest["steps"].list()) {
    auto& goal = step["statusValue"];
    auto para = step["statusType"].text() == TaskStatusType::GET_ITEM
                    ? Value::object({{"itemNum", goal["num"]}, {"itemName", ItemVo::getName(goal["type"].whole())}})
                    : Value::object({});
    for (auto key : STORIES_OF_A_STEP) add(step[key], para);
  }
  if (quest["type"].whole() == TaskType::ENTANGLE_TASK) {
    int type = TaskVo::entangleMonType(taskTypeId);
    auto mon = MonsterCenter::getIns()->getEntangleMonByType(type);
    for (auto& one : stories) {
      (*one.para.map())["monName"] = mon ? mon->name() : Table::monster_info[type].name;
      (*one.para.map())["monType"] = type;
    }
  }
  return stories;
}

const Value& DiaryCenter::getDiaryCg() const { return Table::diary_info["cgs"]; }
