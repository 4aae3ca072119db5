#pragma once
// The course of every battle outside the battle itself: the black cover, the opening of the battle screen, the report
// to the server, the result, and the return to the previous screen. The caller only supplies what differs:
//   BattleFlow::go({.start = on<&Lair::startBattle>(this), .from = refTo(this), .won = on<&Lair::report>(this)});
#include "game/centers/keeper_center.h"
#include "runtime/core/callback.h"
#include "runtime/core/value.h"

class BattleData;
class RewardResultVo;
class TRELPopPanel;

class BattleFlow : public KeeperCenter {
 public:
  using Over = Callback<bool>;  // true: the battle was won
  // The arguments are the reward, which isn't granted yet, and `monsterExpInfos` of the reply.
  using Accepted = Callback<const Ref<RewardResultVo>&, const Value&>;
  // Sends the result to the server. Calls the second argument with the reply, or the third one if the server refuses
  // the result.
  using Report = Callback<const BattleData&, const Accepted&, const Callback<>&>;

  struct Plan {
    Callback<const Over&> start;   // calls BattleCenter::startBattle() with this argument as onComplete
    Weak<TRELPopPanel> from = {};  // the screen that closes for the battle and opens again after it
    Report won = {}, lost = {};    // send the result; empty: nothing is sent
    Over over = {};                // called at the very end; with false if the report was refused
    int blackTime = 700;           // ms before the cover is lifted; the first units arrive during this time
    bool farmMusic = true;         // plays the music of the ranch after the battle
  };
  static void go(Plan plan);  // the cover may already be closed

 private:
  void build();
  void reveal();
  void report(bool won, const Ref<BattleData>& data);
  void over(bool won);
  Plan plan_;
};
