/*
 * Adds to the counts of killed and raised monsters in the keeper's history; only a change to mode
 * 2 counts as raised.
 */
#include "game/centers/session/status_center.h"

#include "game/centers/session/game.h"
#include "game/model/history_vo.h"

Ref<StatusCenter> StatusCenter::getIns() { return getInstanceOrCreate<StatusCenter>(); }

void StatusCenter::killMonster(int type, int) { ++Master->history->numKillMonsters[type]; }

void StatusCenter::monsterModeChange(int type, int mode) {
  if (mode == 2) ++Master->history->numFeedMonsters[type];
}
