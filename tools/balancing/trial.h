#pragma once
// Simulates a battle without a screen, as fast as possible. The keeper's monsters cast automatically. There are no
// orders unless `eachFrame` gives them.
#include <functional>

#include "game/model/battle/battle_data.h"

class BattleGround;
class BattleVo;

struct Trial {
  static constexpr double STALL = 12;  // seconds of lull that count as a fault

  uint64_t seed = 1;
  double frameMs = 0;  // if above 0, the length of the outer loop's frames, as on slow or fast devices
  std::function<void(BattleGround&)> eachFrame = {};

  struct Outcome {
    bool ended = false, won = false, timedOut = false;
    double seconds = 0;  // duration for the player, with cast shows
    double lull = 0;     // longest period of battle time in which no unit's life changed
    int enemyCasts = 0;
    double lifeLeft[2] = {};  // shares, for the keeper's and the enemy's side, without summoned units
    BattleRecords records;
    bool sameAs(const Outcome& other) const;
  };
  Outcome fight(const Ref<BattleVo>& battle) const;
};

// Returns the factor for the enemies' life with which this share of the battles is won. The search begins at `life`.
double lifeForWins(double share, double life, int fights, const std::function<bool(double life, uint64_t seed)>& wins);
