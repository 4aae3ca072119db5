/*
 * Creates monsters for a keeper, raises their growth values and adds up their bonuses. hatchIn()
 * and giveAdult() both start from newborn(), which adds the monster to the keeper, and then put it
 * into a stack or a room. A monster that arrives as an adult also enters the library in Master's
 * history, which speciesKnown() counts. sumBonuses() rebuilds the bonuses from their sources, so
 * it has to run again after equipment, costume or bond has changed.
 */
#include "server/rules/monsters.h"

#include <algorithm>

#include "game/model/equip_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/home_rows.h"
#include "game/tables/monster_row.h"
#include "server/service.h"

const GrowthAttribute& attributeNamed(const std::string& name) {
  auto at = std::ranges::find(GROWTH_ATTRIBUTES, name, &GrowthAttribute::name);
  require(at != GROWTH_ATTRIBUTES.end(), Request::MALFORMED);
  return *at;
}

bool canGrow(const MonsterVo& mon, const GrowthAttribute& attribute) {
  return mon.*attribute.growth < Thousandths(mon.table().*attribute.most);
}

// Adds a share of the species' range and stops at its upper end. With a range from 1 to 3, a share
// of 0.1 adds 0.2, so 2.9 becomes 3 and not 3.1.
void grow(MonsterVo& mon, const GrowthAttribute& attribute, double shareOfRange) {
  double least = mon.table().*attribute.least, most = mon.table().*attribute.most;
  mon.*attribute.growth = std::min(mon.*attribute.growth + shareOfRange * (most - least), most);
  mon.buildQuality();
}

static MonsterVo& newborn(Keeper& keeper, int type) {
  auto mon = make<MonsterVo>(type);
  mon->buildRandom();
  mon->level = 1;
  mon->timeGet = ServerClock::seconds();
  return keeper.add(mon);
}

// The tutorial about selling sells the keeper's first monster of a certain species. Returns true if the monster that is
// about to hatch will be that one.
static bool isForTutorial(Keeper& keeper, int type) {
  auto waits = [](auto& task) { return task->typeId == GQuest::BUY_AND_SELL && task->step == GQuest::SELLING_STEP; };
  return type == GQuest::SOLD_SPECIES && !keeper->history->guided(GSub::TASK_SELL_MON) &&
         std::ranges::any_of(keeper->tasks, waits) &&
         std::ranges::none_of(keeper->monsters, [=](auto& mon) { return mon->countsForQuest(type, -1); });
}

MonsterVo& hatchIn(Keeper& keeper, StackVo& stack, int type) {
  // Has to be found out before newborn() adds the monster to the keeper, because the check
  // requires that none of the keeper's monsters counts for the quest yet.
  bool forTutorial = isForTutorial(keeper, type);
  auto& mon = newborn(keeper, type);
  if (forTutorial) mon.buildByArea(0);  // lowest growth values, because the monster will be sold
  mon.process = MonsterProcess::IN_STACK;
  mon.timeStart = ServerClock::seconds();
  stack.monsterId = mon.id;
  return mon;
}

MonsterVo& giveAdult(Keeper& keeper, int type) {
  auto& mon = newborn(keeper, type);
  auto& rooms = keeper->rooms;
  auto space = std::ranges::find_if(rooms, [](auto& room) { return room->curEmptyNum() > 0; });
  mon.mode = MonsterVo::GROWN;
  mon.process = MonsterProcess::IN_ROOM;
  mon.roomId = (space == rooms.end() ? rooms.at(0) : *space)->id;
  enterInLibrary(mon);
  return mon;
}

// Writes to Master's history, so Master has to be the keeper who gets the monster.
void enterInLibrary(const MonsterVo& adult) {
  if (!adult.unlock()) Master->history->monLib.push_back(adult.type);
}

int speciesKnown() {
  return int(
      std::ranges::count_if(Master->history->monLib, [](int type) { return !Table::monster_info[type].hideLib; }));
}

void sumBonuses(MonsterVo& mon) {
  // Starting from zero lets this run repeatedly without counting a bonus twice.
  mon.abilityAdd = {};
  auto add = [&](const Abilities& more) {
    for (auto& one : Abilities::EQUIP_PARAS)
      mon.abilityAdd.*one.value = Thousandths(mon.abilityAdd.*one.value + more.*one.value);
  };
  auto addRow = [&](const Value& ability) {
    MonsterAdd more;
    more.update(ability);
    add(more);
  };
  // Slots are numbered from 1. An empty one adds nothing.
  for (int part = 1; part <= MonsterVo::EQUIP_SLOTS; ++part)
    if (auto piece = mon.worn(part)) add(*piece);
  if (mon.skin > 0) addRow(Table::skin_info[mon.skin].ability);
  // Skills with another addType are left out of the monster's bonuses.
  for (auto& [level, id] : mon.entangleSkill)
    if (auto& skill = Table::entangle_skill[id]; skill.addType == "mon") addRow(skill.ability);
}

Value newBonuses(MonsterVo& mon) {
  sumBonuses(mon);
  return mon.abilityAdd.row();
}

MonsterVo& adultOf(Keeper& keeper, int64_t id) {
  auto& mon = keeper.monster(id);
  require(mon.mode == MonsterVo::GROWN, "这只魔物还没有长大。");
  return mon;
}
