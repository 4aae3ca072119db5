/*
 * Searches and selects among the keeper's monsters. Most selections hand a test to all(), which
 * goes through Master->monsters and returns a new list. That list shares its monsters with the
 * keeper's, so a change to one of them changes the keeper's monster.
 */
#include "game/centers/farm/monster_center.h"

#include <algorithm>

#include "framework/maths/random.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/battle/battle_mon_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/team_vo.h"
#include "game/rules/monster_ownership.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"

namespace {
template <class Test>
MonsterCenter::Monsters all(const Test& test) {
  return only(Master->monsters, [&](auto& mon) { return test(*mon); });
}

// With GROWN and -1, for example, a grown monster passes wherever it is.
bool is(const MonsterVo& mon, int mode, int process) {
  return (mode == -1 || mon.mode == mode) && (process == -1 || mon.process == process);
}
// The place alone isn't enough: a monster in an expedition team can still have IN_ROOM as its
// process.
bool atHome(const MonsterVo& mon) { return mon.process == MonsterProcess::IN_ROOM && !mon.inExploreTeam; }
bool newlyGrown(const MonsterVo& mon) {
  return is(mon, MonsterVo::GROWN, MonsterProcess::IN_STACK) && mon.recModeChange;
}
}  // namespace

Ref<MonsterCenter> MonsterCenter::getIns() { return getInstanceOrCreate<MonsterCenter>(); }

Ref<MonsterVo> MonsterCenter::getMonByMonData(const Value& row) { return ofRow<MonsterVo>(row); }
Ref<MonsterVo> MonsterCenter::getMonById(int64_t mid) const { return Master->monster(mid); }
Ref<MonsterVo> MonsterCenter::getEntangleMonByType(int type) const { return Master->bonded(type); }
bool MonsterCenter::canEntangle(const MonsterVo& mon) const { return mon.canEntangle(); }

// Unknown ids are left out, and an id given twice yields its monster once. idsToMons() instead
// repeats the monster, and throws for an unknown id.
MonsterCenter::Monsters MonsterCenter::getMonByIds(const Ids& mids) const {
  return all([&](const MonsterVo& mon) { return holds(mids, mon.id); });
}

MonsterCenter::Monsters MonsterCenter::idsToMons(const Ids& mids) const {
  Monsters mons;
  for (auto mid : mids)
    if (!mons.emplace_back(getMonById(mid))) throw std::runtime_error("这里有问题");
  return mons;
}

MonsterCenter::Monsters MonsterCenter::getMons(int mode, int process) const {
  return all([&](const MonsterVo& mon) { return is(mon, mode, process); });
}

// The level has to match exactly; it isn't a minimum. The first match in the keeper's list wins.
Ref<MonsterVo> MonsterCenter::getMonByType(int type, int lv, int mode, int process, bool isCanRemove) const {
  return firstWith(Master->monsters, true, [&](auto& mon) {
    return mon->type == type && mon->level == lv && is(*mon, mode, process) && (!isCanRemove || mon->canRemove());
  });
}

int MonsterCenter::numStoreMonster() const { return int(getStoreMon(false).size()); }
int MonsterCenter::numNewGrowUp() const { return int(all(newlyGrown).size()); }
void MonsterCenter::resetNewGrowUp() {
  // all() has finished its list before the loop starts, so clearing the flag that newlyGrown()
  // tests doesn't disturb the loop.
  for (auto& mon : all(newlyGrown)) mon->recModeChange = false;
}

MonsterCenter::Monsters MonsterCenter::getStoreMon(bool foreTeam) const {
  auto mons = getMons(-1, MonsterProcess::IN_ROOM);
  // The stable partition keeps the keeper's order within the team members and within the rest.
  if (foreTeam) std::stable_partition(mons.begin(), mons.end(), std::mem_fn(&MonsterVo::inteam));
  return mons;
}

MonsterCenter::Monsters MonsterCenter::getExploreMons(int level, int maxLevel, const Ids& exceptMonIds) const {
  return all([&](const MonsterVo& mon) {
    return atHome(mon) && mon.level >= level && mon.level <= maxLevel && !holds(exceptMonIds, mon.id);
  });
}

MonsterCenter::Monsters MonsterCenter::getTeamSelectMonsters(const std::string& teamName, int exceptMonsterType) const {
  auto team = TeamCenter::getIns()->getTeamByTeamName(teamName);
  // A place without a monster has type 0, so the default `exceptMonsterType` finds the first empty
  // place. In a team of types 12, 0 and 7, type 7 gives place 2 and type 0 gives place 1.
  auto typeOf = [](int64_t member) { return Master->monster(member) ? Master->monster(member)->type : 0; };
  // If no member has the type, `place` is the number of members, one past the last.
  int place = int(std::ranges::find(team->monsters, exceptMonsterType, typeOf) - team->monsters.begin());
  // JoinTeam decides who may join; a monster is offered if the rule has no refusal for that place.
  return all([&](const MonsterVo& mon) { return !JoinTeam{*team, place, mon}.positionRefusal(); });
}

MonsterCenter::Monsters MonsterCenter::getBattleGroundMonsters(const std::string& teamName) const {
  return TeamCenter::getIns()->getFightStackMonsters(teamName);
}

MonsterCenter::Monsters MonsterCenter::getFeeds(int64_t exceptId) const {
  return all(
      [&](const MonsterVo& mon) { return mon.mode == MonsterVo::GROWN && mon.id != exceptId && mon.canRemove(); });
}

MonsterCenter::Monsters MonsterCenter::taskHasMonster(int type, int mode) const {
  return all([&](const MonsterVo& mon) { return mon.countsForQuest(type, mode); });
}

int MonsterCenter::taskHasEggNum(int type) const { return BagCenter::getIns()->getNum(type); }

MonsterCenter::Ids MonsterCenter::getTaskMonsterMode2(int type, int num) const {
  auto mons = taskHasMonster(type, MonsterVo::GROWN);
  // Monsters of equal quality stay in the keeper's order, so the same monsters are chosen each
  // time.
  std::ranges::stable_sort(mons, {}, &MonsterVo::qualityNum);
  // The minimum keeps resize() from adding null entries. With three monsters and a `num` of 5,
  // three ids are returned, so callers have to check the count.
  mons.resize(std::min(mons.size(), size_t(num)));
  return each(mons, &MonsterVo::id);
}

std::string MonsterCenter::getMonsterImgSrc(int type, int mode) {
  return "data/img/monster/mon" + std::to_string(type) + "_" + std::to_string(mode) + ".png";
}

// The counter goes up with each call, so ids don't repeat: at 4 it gives 1000004 and becomes 5.
int64_t MonsterCenter::countAndGetNewMid() { return 1000000 + Master->history->countMonster++; }

Ref<EggVo> MonsterCenter::gacha(const std::string& type) const {
  // Draws one entry by its chance and only creates the egg object; nothing is added to the bag.
  return make<EggVo>(Random::elementWithChance(Table::gacha_machine[type].eggs.list())["type"].whole(), 1);
}

Ref<BattleMonVo> MonsterCenter::getBattleMonVoByMid(int64_t mid) const {
  auto mon = getMonById(mid);
  if (!mon) return nullptr;
  auto unit = make<BattleMonVo>();
  unit->equips = mon->getEquipTypes();
  unit->buildByMonster(mon);
  unit->buildSpecialByMonster(mon);
  return unit;
}
