#pragma once
// The way into a fight and back, for every kind of it: the black cover, battle screen, the report to the
// server, the result, and the screen from which it began. Who asks for a fight says only what is its own:
//   BattleTrip::go({.start = on<&Lair::startBattle>(this), .from = refTo(this), .won = on<&Lair::report>(this)});
#include "game/centers/keeper_center.h"
#include "runtime/core/callback.h"
#include "runtime/core/value.h"

class BattleData;
class RewardResultVo;
class TRELPopPanel;

class BattleTrip : public KeeperCenter {
 public:
  using Over = Callback<bool>;                                          // with whether it was won
  using Accepted = Callback<const Ref<RewardResultVo>&, const Value&>;  // the reward, not yet granted; monsterExpInfos
  using Report = Callback<const BattleData&, const Accepted&, const Callback<>&>;  // sends it; the last: refused

  struct Plan {
    Callback<const Over&> start;   // calls BattleCenter, with this as onComplete
    Weak<TRELPopPanel> from = {};  // closes meanwhile, and opens again
    Report won = {}, lost = {};    // none: nothing is sent
    Over over = {};                // at the very end. After a refused report it is told of a loss
    int blackTime = 700;           // ms in which the first units arrive behind the cover
    bool farmMusic = true;         // afterwards
  };
  static void go(Plan plan);  // the cover may be down already

 private:
  void build();
  void reveal();
  void report(bool won, const Ref<BattleData>& data);
  void over(bool won);
  Plan plan_;
};
