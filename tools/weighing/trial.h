#pragma once
// A fight without a screen and without orders, as fast as the machine goes. The keeper's monsters cast by themselves.
#include <functional>

#include "game/model/battle/battle_data.h"

class BattleGround;
class BattleVo;

struct Trial {
  static constexpr double STALL = 12;  // seconds of lull

  uint64_t seed = 1;
  double frameMs = 0;  // above 0: through frames of the outer loop that are so long, as on a slow or a quick device
  std::function<void(BattleGround&)> eachFrame = {};

  struct Outcome {
    bool ended = false, won = false, timedOut = false;
    double seconds = 0;  // as long as the keeper watches, cast shows included
    double lull = 0;     // the most seconds of the battle clock in which nobody's life changed
    int enemyCasts = 0;
    double lifeLeft[2] = {};  // shares, of the keeper's side and of the enemy's; summoned units don't count
    BattleRecords records;
    bool sameAs(const Outcome& other) const;
  };
  Outcome fight(const Ref<BattleVo>& battle) const;
};

// The factor on the enemies' life at which so many of the fights are won, searched from `life` on.
double lifeForWins(double share, double life, int fights, const std::function<bool(double life, uint64_t seed)>& wins);
