#pragma once
// Where the keeper's monsters go: into stages, the arena and expeditions.
#include "game/rules/rule.h"

class ExploreAreaVo;
class MonsterVo;
class StageVo;

struct EnterStage {  // at one of its levels; it is paid at the end
  Ref<StageVo> stage;
  int level;
  const char* refusal() const;
  Cost price() const;
};
void closeDungeon();  // each week: its stages are locked and unbeaten again

const char* unfit(const std::vector<Ref<MonsterVo>>& team);  // why these can't fight

bool arenaRests();  // each day, never over midnight

struct SetOut {  // on an expedition; the leader comes first
  static constexpr size_t TRAVELLERS = 3;
  const ExploreAreaVo& area;
  std::vector<Ref<MonsterVo>> travellers;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};
