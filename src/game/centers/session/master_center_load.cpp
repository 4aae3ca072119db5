// Builds the keeper's record from the login reply.
#include <algorithm>

#include "game/bridge/role_report.h"
#include "game/centers/adventure/explore_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/game_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/city_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_calendar.h"
#include "game/model/team_vo.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "runtime/core/log.h"
#include "ui/io/saver.h"

namespace {
// Appends to what the list already holds, in the order of the rows. `build` is called for each
// row, empty ones included, so quests, where some rows have to be skipped, go through a loop of
// their own in fillCollections.
template <class Build, class Record>
void fillRecords(std::vector<Ref<Record>>& all, const Value& rows, const Build& build) {
  for (auto& row : rows.list()) all.push_back(build(row));
}

// Marks all steps before the current one as done: the server's record may not contain them.
void passTutorial(HistoryVo& history) {
  // With the steps A, B, C and C as the current one, A and B are inserted and C stays open,
  // because the range ends before `current`. If guide_main isn't in the list, nothing may be
  // inserted: the range would then cover the whole tutorial.
  auto current = std::ranges::find(GMain::Process, history.guide_main);
  if (current != GMain::Process.end()) history.guide_record.insert(GMain::Process.begin(), current);
}

// Fills the record that is passed in and doesn't go through Master, which isn't this record yet.
void fillCollections(MasterVo& master, const Value& payload) {
  fillRecords(master.stacks, payload["stacks"], StackCenter::getStackByStackData);
  fillRecords(master.alchemyStacks, payload["alchemyStacks"], AlchemyCenter::getAlchemyStackByAlchemyStackData);
  fillRecords(master.monsters, payload["monsters"], MonsterCenter::getMonByMonData);
  // The bonuses arrive in rows of their own, so they are indexed by monster id and then matched to
  // the monsters, which must be filled before. If two rows name the same monster, the last one
  // counts. A monster without a row keeps the abilityAdd it was built with.
  std::unordered_map<int64_t, Value> bonuses;
  for (auto& row : payload["monsterAttributes"].list()) bonuses[row["monsterId"].big()] = row;
  for (auto& mon : master.monsters)
    if (auto bonus = bonuses.find(mon->id); bonus != bonuses.end()) mon->abilityAdd.update(bonus->second);
  fillRecords(master.bag->items, payload["items"], BagCenter::getItemByItemData);
  fillRecords(master.exploreTeams, payload["exploreTeams"], ExploreCenter::makeTeamByData);
  // Empty rows are skipped silently. A quest that task_info doesn't know is logged and left out,
  // so the keeper's list only gets quests that have a row in the table.
  for (auto& row : payload["currentTasks"].list()) {
    if (row.none()) continue;
    if (Table::task_info.has(row["typeId"]))
      master.tasks.push_back(TaskCenter::getTaskByTaskData(row));
    else
      logLine("找不到任务:" + row["typeId"].text());
  }
  fillRecords(master.rooms, payload["rooms"], RoomCenter::getRoomByRoomData);
  fillRecords(master.teams, payload["teams"], TeamCenter::getTeamVoByData);
}
}  // namespace

void MasterCenter::loadMasterData(const Value& payload) {
  auto master = make<MasterVo>();
  MasterRows rows(*master);
  rows.read(payload);
  // The value is wrapped under the correct key so that the same reader can take it. If both
  // spellings are present, the correct one wins and there is no second read.
  auto& pay = payload["payInfo"];
  if (pay["payGiftTypes"].none() && !pay["payGitfTypes"].none())  // one version of the server misspells this key
    rows.read(Value::object({{"payInfo", Value::object({{"payGiftTypes", pay["payGitfTypes"]}})}}));
  if (auto& week = payload["activityHistory"]["weekActivityGetReward"]; !week.none())
    master->activityHistory->weekTaskStatus["getReward"] = week;
  // Depends on guide_main, so it has to follow the reading of the rows.
  passTutorial(*master->history);
  fillCollections(*master, payload);
  Game::master = master;  // only now, because the functions above may still read the previous record
  ShopCenter::getIns()->choosesPiece = payload["exchangeTakesItemId"].flag();

  // The id is part of the keys, so keepers with different ids on one device don't share their
  // saved town and team.
  auto keeper = std::to_string(master->id);
  // Only restores the saved town if it is open: a keeper with the same id on another server may have saved it.
  if (int city = Saver::getAuto(keeper + "city").whole(); CityVo::checkUnlock(city)) master->curCityId = city;
  // The saved team is only restored if a team still has this name and at least one of its monsters
  // is found in the new record.
  auto name = Saver::getAuto(keeper + "battleTeam").text();
  auto fights = [&](auto& team) { return team->teamName == name && !master->monstersOf(team->monsters).empty(); };
  if (std::ranges::any_of(master->teams, fights)) master->curBattleTeam = name;

  GameCenter::getIns()->inGameDay = QelCalendar::getDayNumber();
  TaskCenter::getIns()->checkReceivableTask();
  AchiCenter::getIns()->checkLocalAchiList();
  RoleReport::loaded();
}
