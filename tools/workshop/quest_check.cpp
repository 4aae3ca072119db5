#include "workshop/quest_check.h"

#include <algorithm>
#include <map>

#include "game/model/condition_vo.h"
#include "game/model/npc_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "game/tables/value_path.h"
#include "runtime/core/lists.h"

namespace {
// In the main story, a stage must be opened by the step or quest before its battle, so that players read the story of
// the place right before they fight there.
void checkRoad(const ReportInTable& report) {
  std::map<std::string, Value> openedBefore;
  for (auto& [id, quest] : Table::task_info)
    for (auto& next : quest.nextTasks.list()) openedBefore[next.text()] = quest.unlockStages;
  for (auto& [id, quest] : Table::task_info) {
    if (quest.type != TaskType::STORY_MAIN) continue;
    auto opened = openedBefore[id];
    for (auto& [at, step] : quest.steps) {
      auto& stage = step.statusValue["stage"];
      if (step.statusType == TaskStatusType::PASS_STAGE && !stage.none() && step.statusValue["level"].whole() == 1) {
        if (!holds(opened.list(), stage))
          report("task_info", "datas." + id + ".steps." + at, "the step or quest before it must open " + stage.text());
        for (auto& [won, row] : Table::stage_info)
          if (holds(row.nextStage.list(), stage))
            report("stage_info", "datas." + won + ".nextStage", "the main line opens " + stage.text() + ", not a win");
      }
      opened = step.unlockStages;
    }
  }
}

// Commissions must end in the town that offers them, because players search there.
void checkCommissions(const ReportInTable& report) {
  eachAt(Table::looptask_info, "*.*", [&](Value& quest, const std::string& place) {
    if (!Table::task_info.has(quest)) return;
    auto& row = Table::task_info[quest];
    if (!row.steps.get(0).position.starts_with("city" + place.substr(0, place.find('.')) + "_"))
      report("looptask_info", "citys." + place, quest.text() + " is handed in elsewhere");
    if (row.des2.empty() || row.startStep.npc.empty())
      report("task_info", "datas." + quest.text(), "needs a des2 and the npc of its startStep, which its board shows");
  });
}

// If a character has a quest at a place, chats with the same character there must end before the quest or begin after
// it. Otherwise the character would appear twice.
void checkChats(const ReportInTable& report) {
  std::multimap<std::string, std::string> before;
  for (auto& [id, quest] : Table::task_info)
    for (auto following : {&quest.nextTasks, &quest.unlockTasks})
      for (auto& next : following->list()) before.emplace(next.text(), id);
  auto follows = [&](const std::string& quest, const std::string& earlier) {  // also true for the same quest
    std::vector<std::string> way{quest};
    for (size_t at = 0; at < way.size(); ++at)
      for (auto [one, end] = before.equal_range(way[at]); one != end; ++one)
        if (!holds(way, one->second)) way.push_back(one->second);
    return holds(way, earlier);
  };
  for (size_t at = 0; at < Table::npc_position.size(); ++at) {
    auto& chat = *Table::npc_position[at];
    auto here = [&](auto& step) { return step.npc == chat.npc && step.position == chat.position; };
    std::string quests;
    for (auto& [id, quest] : Table::task_info) {
      if (quest.closed) continue;
      bool offered = here(quest.startStep), again = quest.type == TaskType::LOOP_TASK;
      if (!offered && std::ranges::none_of(quest.steps, [&](auto& step) { return here(step.second); })) continue;
      bool apart = false;
      for (auto& task : chat.condition->finishTask) apart |= !again && follows(task, id);
      for (auto& task : chat.condition->unfinishTask)  // such a chat ends when the quest is accepted
        apart |= follows(id, task) && !(offered && task == id);
      if (!apart) quests += " " + id;
    }
    if (!quests.empty())
      report("npc_info", "positionNpc." + std::to_string(at),
             chat.npc + " may have a quest there, too:" + quests +
                 "; the chat must end before it (unfinishTask) or begin after it (finishTask)");
  }
}
}  // namespace

void checkQuestLines(const ReportInTable& report) {
  checkRoad(report);
  checkCommissions(report);
  checkChats(report);
}
