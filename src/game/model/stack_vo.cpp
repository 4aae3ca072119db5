/*
 * Finds the monster in a slot; without one, no fine breeding is allowed.
 */
#include "game/model/stack_vo.h"

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"

Ref<MonsterVo> StackVo::getMon() const { return isEmpty() ? nullptr : Master->monster(monsterId); }
int StackVo::maxJxhNum() const {
  auto mon = getMon();
  return mon ? Master->history->getFeedLevel(mon->type) : 0;
}
