#pragma once
// Rules for leaving the farm: stages, the arena and expeditions.
#include "game/rules/rule.h"

class ExploreAreaVo;
class MonsterVo;
class StageVo;

struct EnterStage {  // enters a stage at a level; the price is paid after the battle
  Ref<StageVo> stage;
  int level;
  const char* refusal() const;
  Cost price() const;
};
void resetWeeklyStages();  // locks the weekly stages again and resets their progress; called once a week

const char* whyTeamCannotFight(const std::vector<Ref<MonsterVo>>& team);  // reason why this team can't fight, or null

bool arenaClosed();  // true during the arena's daily break, which never includes midnight

struct StartExpedition {  // starts an expedition; team[0] is the leader
  static constexpr size_t TEAM_SIZE = 3;
  const ExploreAreaVo& area;
  std::vector<Ref<MonsterVo>> team;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};
