#pragma once
// Simulates a battle without a screen, as fast as possible. The keeper's monsters cast automatically. There are no
// orders unless `eachFrame` gives them.
#include <functional>

#include "game/model/battle/battle_data.h"

class BattleGround;
class BattleVo;

struct Trial {
  // A battle counts as faulty if no unit's hit points change for more than this many seconds.
  static constexpr double STALL = 12;

  uint64_t seed = 1;
  double frameMs = 0;  // length of a frame, to simulate slow or fast devices; 0: steps only the battle's own loop
  std::function<void(BattleGround&)> eachFrame = {};

  struct Outcome {
    bool ended = false, won = false, timedOut = false;
    double seconds = 0;  // duration for the player, with cast shows
    double lull = 0;     // longest period in which no unit's hit points changed, in seconds of battle time
    int enemyCasts = 0;
    double lifeLeft[2] = {};  // share of hit points left, for the keeper's and the enemy's side, without summoned units
    BattleRecords records;
    bool sameAs(const Outcome& other) const;
  };
  Outcome fight(const Ref<BattleVo>& battle) const;
};

// Returns the factor for the enemies' hit points with which this share of the battles is won. The search begins at
// `life`.
double lifeForWins(double share, double life, int fights, const std::function<bool(double life, uint64_t seed)>& wins);
