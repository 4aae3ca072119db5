#include "game/centers/session/guide_center.h"

#include <algorithm>

#include "game/centers/farm/monster_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/bag_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/net/net_master.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

static constexpr auto FIRST_DAY = "1001001"_task, REGISTRATION = "1001002"_task, FIRST_STAGE = "1001003"_task,
                      LAST_FRESH_TASK = "1001004"_task;
static constexpr int FIRST_ROOM_TYPE = 1001_room;

namespace {
using Place = decltype(GMain::Process)::const_iterator;

Place placeOf(std::string_view step) { return std::ranges::find(GMain::Process, step); }

constexpr int PASSED = 1000;

// Returns the current step of a received or offered quest, PASSED, or -1 if the keeper doesn't have the quest.
int currentStep(const char* quest) {
  if (under(Master->history->passTask, quest)) return PASSED;
  auto held = Master->task(quest);
  return held ? held->step : -1;
}

// Returns the tutorial step that fits the quests, the team and the first egg of a keeper who is at `step`.
Place dueStep(Place step) {
  if (currentStep(FIRST_STAGE) >= 1) return placeOf(GMain::goWildOver);
  int today = currentStep(FIRST_DAY);
  if (today >= 0 && std::ranges::none_of(Master->monsters, &MonsterVo::inteam) &&
      !MonsterCenter::getIns()->getTeamSelectMonsters(Master->curBattleTeam).empty())
    return placeOf(GMain::addMonToTeam);
  if (today == 1) return placeOf(GMain::finishTask);
  if (today != PASSED) return step;

  bool slotTaken = GuideCenter::firstSlotTaken();
  if (slotTaken && step <= placeOf(GMain::stackMon9)) return placeOf(GMain::stackMon4);
  if (step < placeOf(GMain::stackMon4) && !Master->bag->getEggArr().empty()) return placeOf(GMain::stackMon0);

  int report = currentStep(REGISTRATION);
  if (report == 0)
    step = std::clamp(step, placeOf(slotTaken ? GMain::goCity1 : GMain::goCity0), placeOf(GMain::goXiehui1));
  if (report == 1) step = placeOf(GMain::goXiehui4);
  if (report == 2) step = placeOf(GMain::finishTaskB);
  if (report == PASSED) step = placeOf(GMain::goWild1);
  // At the step goCity2, the map points to the first town. The map only opens for keepers who have never been in a
  // town, so the step is skipped for all others.
  if (Master->curCityId == 0) return std::min(step, placeOf(GMain::goCity1));
  return step == placeOf(GMain::goCity2) ? step + 1 : step;
}
}  // namespace

Ref<GuideCenter> GuideCenter::getIns() { return getInstanceOrCreate<GuideCenter>(); }

bool GuideCenter::checkCur(const std::string& guideType) const { return Master->history->guide_main == guideType; }
bool GuideCenter::firstTime(const std::string& guideType) {
  if (checkFin(guideType)) return false;
  fin(guideType);
  return true;
}

bool GuideCenter::checkFin(const std::string& guideType) const { return Master->history->guided(guideType); }

void GuideCenter::fin(const std::string& guideType, bool update) {
  auto& current = Master->history->guide_main;
  std::string id = guideType == "auto" ? current : guideType;
  bool first = Master->history->guide_record.insert(id).second;
  if (id != current) {
    if (first) NetMaster::getIns()->updateGuide(id, false);
    return;
  }
  auto at = std::ranges::find(GMain::Process, id);
  if (GMain::Process.end() - at > 1) current = at[1];
  if (update && (first || current != id)) NetMaster::getIns()->updateGuide(current, true);
}

bool GuideCenter::checkFreshGuideFinish() const { return under(Master->history->passTask, LAST_FRESH_TASK); }

void GuideCenter::checkOnceFirstGuideMode() {
  if (!Table::game_setting.openOnceFirstGuide || !checkFreshGuideFinish()) return;
  Master->history->guide_main = GMain::goWildOver;
  Master->history->guide_record.insert(GMain::Process.begin(), GMain::Process.end());
}

void GuideCenter::syncWithQuests(bool back) {
  auto& history = *Master->history;
  auto step = placeOf(history.guide_main);
  // The tutorial is over at the last step. It also counts as over if the server has sent a step that this client
  // doesn't have.
  if (GMain::Process.end() - step <= 1) return;
  auto next = dueStep(step);
  if (next < step && !back) return;
  history.guide_main = *next;
  history.guide_record.insert(GMain::Process.begin(), next);
}

bool GuideCenter::firstSlotTaken() {
  auto slot = std::ranges::min_element(Master->stacks, {}, &StackVo::position);
  return slot != Master->stacks.end() && (*slot)->getMon();
}

void GuideCenter::guideFix() {
  auto guide = getIns();
  if (std::exchange(guide->guideFixed_, true) || guide->checkFin(GSub::TASK_STATUS_BUILD)) return;
  if (!TaskCenter::getIns()->getLocalTaskByTypeId(GQuest::BUILD)) return;
  if (std::ranges::any_of(Master->rooms, [](auto& room) { return room->type != FIRST_ROOM_TYPE; }))
    TaskCenter::getIns()->activityLockStatus(GSub::TASK_STATUS_BUILD);
}
