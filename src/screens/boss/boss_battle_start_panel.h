#pragma once
// Runs one attempt against a world boss, from the start button through the battle and its report until the boss's
// screen is open again. The damage counts however the battle ends. The class has no display of its own.
#include "screens/shared/places/battle_flow.h"

class BossVo;

class BossBattleStartPanel : public KeeperCenter {
 public:
  static Ref<BossBattleStartPanel> getIns() { return getInstanceOrCreate<BossBattleStartPanel>(); }
  void startBattle(const Ref<BossVo>& boss, const Ref<TRELPopPanel>& from);

 private:
  void started(const Weak<TRELPopPanel>& from);
  void build(const BattleFlow::Over& over);
  void battleWin(const BattleData& data, const BattleFlow::Accepted& accepted, const Callback<>& refused);
  Ref<BossVo> boss_;
};
