#pragma once
// Prepares battles: reads the battle's record, adds the keeper's team, and passes both to the battle screen, together
// with the callbacks for the result.
#include "framework/hook.h"
#include "runtime/core/value.h"

class BattlePosition;
class BattleVo;
class BossVo;
class PveAreaInfoVo;
class PveCharaDataVo;

struct BattleStart {
  Ref<BattleVo> battle;
  Ref<BattlePosition> battlePosition;  // null except for stages and quests
  Ref<BossVo> boss;                    // null except for boss hunts
  Callback<bool> onComplete;           // called when the result has been closed; true: won
  Callback<bool> onBattleShowResult;   // called when the result is shown; true: won
};
inline Hook<const BattleStart&> showBattle{"battle"};  // builds the field and opens the screen

class BattleCenter : public Singleton {
 public:
  static Ref<BattleCenter> getIns();

  using Over = Callback<bool>;
  void startBattle(const Ref<BattlePosition>& battlePosition, const Value& battleObj, const Value& rewardObj,
                   const Over& onComplete, const Over& onBattleOver = {}) const;
  void startPveBattle(const PveAreaInfoVo& area, const PveCharaDataVo& enemyPveData, const Over& onComplete,
                      const Over& onBattleOver = {}) const;
  void startBossBattle(const Ref<BossVo>& bossvo, const Over& onComplete, const Over& onBattleOver = {}) const;

  // Combines a battle's record with the keeper's team `teamName`. If the name is empty, the current battle team is
  // used.
  static Ref<BattleVo> assemble(const Value& record, const std::string& teamName = {});

  // Converts a monster of another keeper's arena team into a battle unit: see PveBattleDataVo::unitOf().
  Value getBattleMonVoDataByNetUserMonData(const Value& mondata, int teamPos) const;
};
