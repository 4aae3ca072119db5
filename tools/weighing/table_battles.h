#pragma once
// Every battle of the tables, and the team that a keeper usually brings to it.
#include "runtime/value.h"

class BattleVo;

struct TableBattle {
  static std::vector<TableBattle> all();  // of stages, mine and dungeon among them, of quests and of bosses

  int level() const;  // of its enemies, which is that of the team that should meet them
  // Against a team of that level, as large and as rare as `tools/balance weeks` finds it by then. The seed picks the
  // species. That keeper is `Master` afterwards.
  Ref<BattleVo> assemble(uint64_t seed) const;

  std::string id = {}, name = {};  // "0103" and "0103/2"
  Value record;
  bool hunt = false;  // of a boss: the damage counts, and the time is meant to run out
};
