#pragma once
// The arena: the keeper's record there, a match against another keeper's team or a bot, its result, the weekly reward.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class PveAreaInfoVo;
class PveCharaDataVo;
class PveRankVo;
class RewardResultVo;
struct PveBotRow;

class PveCenter : public KeeperCenter {
 public:
  static Ref<PveCenter> getIns();

  bool isStale() const;  // the record isn't loaded, or is of a day before and it is one o'clock or later
  void getPveInfo(const Callback<>& done, const Refused& refused = {});  // into Master->pveInfo
  // null when there is none, or before the record is loaded
  Ref<PveAreaInfoVo> getPveAreaInfoByCity(int city) const;
  Ref<PveAreaInfoVo> getAreaByAreaType(const std::string& key) const;

  // Sets both sides.
  void startPve(const std::string& pveAreaName, const Callback<>& done, const Refused& refused = {});
  using Finished = Callback<const Ref<RewardResultVo>&>;  // the battle's result screen grants it
  void finishPve(const Value& battleData, const Finished& done, const Refused& refused = {});  // in cur_area
  void weekReward(const std::string& pveAreaName, const Callback<>& done, const Refused& refused = {});

  Value getPveBattleTeamVo(const PveCharaDataVo& enemyData) const;  // the opponent, as a battle record lists a team
  Ref<PveCharaDataVo> getBotVo(const PveAreaInfoVo& area) const;  // about as strong as the keeper; null: there is none
  using Bots = std::vector<const PveBotRow*>;
  Bots getBotsByStar(int maxStar, const std::string& botType = "all") const;  // the weakest first
  Ref<PveRankVo> getRankByScore(int score) const;

  Ref<PveAreaInfoVo> cur_area;  // set by the arena screen before a match
  Ref<PveCharaDataVo> pve_me, pve_enemy;

 private:
  int loadedOnDay_ = 0;
  void loaded(const Callback<>& done, const Value& areas);
  void matched(const std::string& areaKey, const Callback<>& done, const Refused& refused, const Value& reply);
  void finished(const Ref<PveAreaInfoVo>& area, const Finished& done, const Value& reply);
  void unfinished(const Refused& refused);
  void weekRewarded(const std::string& areaKey, const Callback<>& done, const Value& reply);
};
