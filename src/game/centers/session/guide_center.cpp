#include "game/centers/session/guide_center.h"

#include <algorithm>

#include "game/centers/quests/task_center.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/room_vo.h"
#include "game/net/net_master.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

static constexpr auto LAST_FRESH_TASK = "1001004"_task;
static constexpr int FIRST_ROOM_TYPE = 1001_room;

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

void GuideCenter::guideFix() {
  auto guide = getIns();
  if (std::exchange(guide->guideFixed_, true) || guide->checkFin(GSub::TASK_STATUS_BUILD)) return;
  if (!TaskCenter::getIns()->getLocalTaskByTypeId(GQuest::BUILD)) return;
  for (auto& room : Master->rooms)
    if (room->type != FIRST_ROOM_TYPE) TaskCenter::getIns()->activityLockStatus(GSub::TASK_STATUS_BUILD);
}
