/*
 * Moves monsters into rooms, removes them from the keeper and places them in teams. A monster's
 * whereabouts are spread over its own fields, the hatchery slots and the bag, so each apply() has
 * to update all the records it touches.
 */
#include "game/rules/company.h"

#include <algorithm>

#include "game/model/bag_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/gifts.h"
#include "game/model/master.h"
#include "game/model/room_vo.h"
#include "game/model/team_vo.h"
#include "game/tables/table.h"

void vacate(StackVo& slot) {
  slot.monsterId = 0;
  for (auto& gift : GIFTS) slot.*gift.bred = 0;
}

const char* MoveIn::refusal() const {
  // A monster that already belongs to this room needs no further place, so it passes even when the
  // room is full.
  return mon.roomId == room.id || room.curEmptyNum() > 0 ? nullptr : "房间已经住满了。";
}
void MoveIn::apply() const {
  for (auto& slot : Master->stacks)
    if (slot->monsterId == mon.id) vacate(*slot);
  mon.roomId = room.id;
  mon.process = MonsterProcess::IN_ROOM;
}

const char* Leave::refusal() const { return mon->canRemove() ? nullptr : "这只魔物已锁定，或者正在队伍中。"; }
// The erase comes last: `mon` may refer to an element of that list and would no longer denote this
// monster afterwards. Clearing isUsed lets other monsters wear the equipment again.
void Leave::apply() const {
  for (auto& slot : Master->stacks)
    if (slot->monsterId == mon->id) vacate(*slot);
  for (int part = 1; part <= MonsterVo::EQUIP_SLOTS; ++part)
    if (auto worn = std::dynamic_pointer_cast<EquipVo>(Master->bag->find(mon->equip(part)))) worn->isUsed = false;
  std::erase(Master->monsters, Ref<MonsterVo>(mon));  // a copy: the caller's may lie in that list
}

const char* JoinTeam::refusal() const {
  if (Master->level < team.positionUnlockLevel(position)) return "等级不足！";
  if (mon.process != MonsterProcess::IN_ROOM) return "这只魔物还在培育槽里。";
  if (mon.inExploreTeam) return "当前魔物正在外出探索中";
  auto& allowed = Table::team_info["teamMonTypes"][team.teamName];
  if (!allowed.none() && !std::ranges::count(allowed.list(), Value(mon.type))) return "队伍中有不符合类型规定的魔物。";
  // Counts the newcomer first, then everyone except the member being replaced. With a limit of 10,
  // a newcomer of 4 stars fits beside two members of 3. A limit of 0 means none.
  int stars = mon.star(), mostStars = Table::team_info["teamStar"][team.teamName].whole();
  for (size_t at = 0; at < team.monsters.size(); ++at) {
    auto member = int(at) == position ? nullptr : Master->monster(team.monsters[at]);
    if (!member) continue;
    bool linked = Table::setting["linkType"][member->type].whole() == mon.type;
    if (member->type == mon.type || linked) return "队伍中已经有同种魔物了。";
    stars += member->star();
  }
  return mostStars == 0 || stars <= mostStars ? nullptr : "队伍中的魔物星级总数已超出规定。";
}
void JoinTeam::apply() const { team.monsters[size_t(position)] = mon.id; }
