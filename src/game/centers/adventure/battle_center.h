#pragma once
// Puts fights together: reads the record, adds the keeper's side, and hands both to the battle screen. That then waits
// until the screen that asked for the fight has set its callbacks and starts it.
#include "framework/hook.h"
#include "runtime/core/value.h"

class BattlePosition;
class BattleVo;
class BossVo;
class PveAreaInfoVo;
class PveCharaDataVo;

struct BattleStart {
  Ref<BattleVo> battle;
  Ref<BattlePosition> battlePosition;  // of a stage or a quest
  Ref<BossVo> boss;                    // of a hunt
  Callback<bool> onComplete;           // with whether it was won, when the result has been closed
  Callback<bool> onBattleShowResult;   // the same, as the result shows
};
inline Hook<const BattleStart&> showBattle{"battle"};  // builds the field and pops the screen

class BattleCenter : public Singleton {
 public:
  static Ref<BattleCenter> getIns();

  using Over = Callback<bool>;
  void startBattle(const Ref<BattlePosition>& battlePosition, const Value& battleObj, const Value& rewardObj,
                   const Over& onComplete, const Over& onBattleOver = {}) const;
  void startPveBattle(const PveAreaInfoVo& area, const PveCharaDataVo& enemyPveData, const Over& onComplete,
                      const Over& onBattleOver = {}) const;
  void startBossBattle(const Ref<BossVo>& bossvo, const Over& onComplete, const Over& onBattleOver = {}) const;

  // The record against the keeper's team of that name; an empty name is the current battle team.
  static Ref<BattleVo> assemble(const Value& record, const std::string& teamName = {});

  Value getBattleMonVoDataByNetUserMonData(const Value& mondata, int teamPos) const;  // PveBattleDataVo::unitOf
};
