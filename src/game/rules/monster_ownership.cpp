/*
 * Decides whether a monster may hatch, change rooms, leave the keeper or join a team, and carries
 * out the last three. The refusal() methods return a text for the first condition that fails, or
 * null. The apply() methods check nothing themselves, so refusal() has to be asked first. Moving
 * and removing share vacate(), which frees the slot.
 */
#include "game/rules/monster_ownership.h"

#include <algorithm>

#include "game/model/equip_vo.h"
#include "game/model/growth_attributes.h"
#include "game/model/master.h"
#include "game/model/room_vo.h"
#include "game/model/team_vo.h"
#include "game/tables/table.h"

const char* Hatch::refusal() const {
  if (egg.itemType() != ItemType::TYPE_EGG) return "这不是魔物蛋。";
  if (!slot.isEmpty()) return "这个窝已经有魔物了。";
  return slot.position != StackVo::VIP_POSITION || Master->vipDays() > 0 ? nullptr : "只有特别驯养师才能使用。";
}
// Names the egg's own id as well as its type, so the price refers to this bag entry and not just
// to one of its kind.
Cost Hatch::price() const { return {.items = {{egg.type, 1, egg.id}}}; }

void vacate(const MonsterVo& mon) {
  for (auto& slot : Master->stacks) {
    if (slot->monsterId != mon.id) continue;
    slot->monsterId = 0;
    // `attribute.bred` is a pointer to a member of the slot and binds before `.*`, so this clears
    // that value in the slot itself.
    for (auto& attribute : GROWTH_ATTRIBUTES) (*slot).*attribute.bred = 0;
  }
}

const char* MoveIn::refusal() const {
  // A monster that already lives in the room passes even if the room is full, because it takes no
  // further place.
  return mon.roomId == room.id || room.curEmptyNum() > 0 ? nullptr : "房间已经住满了。";
}
void MoveIn::apply() const {
  vacate(mon);
  mon.roomId = room.id;
  mon.process = MonsterProcess::IN_ROOM;
}

const char* RemoveMonster::refusal() const { return mon->canRemove() ? nullptr : "这只魔物已锁定，或者正在队伍中。"; }
void RemoveMonster::apply() const {
  vacate(*mon);
  // Parts count from 1, so the last one is EQUIP_SLOTS itself. The pieces have to be released
  // while the monster can still be reached through `mon`.
  for (int part = 1; part <= MonsterVo::EQUIP_SLOTS; ++part)
    if (auto piece = mon->worn(part)) piece->isUsed = false;
  // Copies `mon`, because it may be a reference to an element of this list.
  std::erase(Master->monsters, Ref<MonsterVo>(mon));
}

const char* JoinTeam::positionRefusal() const {
  if (mon.process != MonsterProcess::IN_ROOM) return "这只魔物还在窝里。";
  if (mon.inExploreTeam) return "当前魔物正在外出探索中";
  if (!team.takes(mon.type)) return "队伍中有不符合类型规定的魔物。";
  for (size_t at = 0; at < team.monsters.size(); ++at) {
    auto member = Master->monster(team.monsters[at]);
    // Skips the member that `mon` would replace. If `mon` itself already stands at this position,
    // it isn't skipped and meets its own type below, so choosing it again is refused.
    if (!member || (int(at) == position && member->id != mon.id)) continue;
    if (member->type == mon.type || Table::setting.linkType[member->type].whole() == mon.type)
      return "队伍中已经有同种魔物了。";
  }
  return nullptr;
}
const char* JoinTeam::refusal() const {
  if (Master->level < team.positionUnlockLevel(position)) return "等级不足！";
  if (auto why = positionRefusal()) return why;
  // Sums the stars as if the change were made: the candidate counts, the member at `position`
  // doesn't. With a limit of 10 and others of 3 and 4 stars, a candidate of 3 passes and one of 4
  // is refused. A limit of 0 means no limit.
  int stars = mon.star(), mostStars = Table::team_info.teamStar[team.teamName].whole();
  for (size_t at = 0; at < team.monsters.size(); ++at)
    if (auto member = Master->monster(team.monsters[at]); member && int(at) != position) stars += member->star();
  return mostStars == 0 || stars <= mostStars ? nullptr : "已经超出了阵容的星级上限。";
}
void JoinTeam::apply() const { team.monsters[size_t(position)] = mon.id; }
