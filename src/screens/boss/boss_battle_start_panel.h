#pragma once
// Carries one attempt on a world boss from the start button through the fight and its report back to the boss's
// screen. However the fight ends, its damage counts. It shows nothing itself.
#include "screens/shared/places/battle_trip.h"

class BossVo;

class BossBattleStartPanel : public KeeperCenter {
 public:
  static Ref<BossBattleStartPanel> getIns() { return getInstanceOrCreate<BossBattleStartPanel>(); }
  void startBattle(const Ref<BossVo>& boss, const Ref<TRELPopPanel>& from);

 private:
  void started(const Weak<TRELPopPanel>& from);
  void build(const BattleTrip::Over& over);
  void battleWin(const BattleData& data, const BattleTrip::Accepted& accepted, const Callback<>& refused);
  Ref<BossVo> boss_;
};
