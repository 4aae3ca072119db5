#pragma once
// The arena: the keeper's data, matches against other keepers' teams or bots, their results, and the weekly reward.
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

  // True if the data isn't loaded, or if it is from an earlier day and it is one o'clock or later.
  bool isStale() const;
  void getPveInfo(const Callback<>& done, const Refused& refused = {});  // loads Master->pveInfo
  // These return null if there is no such area, or if the data isn't loaded.
  Ref<PveAreaInfoVo> getPveAreaInfoByCity(int city) const;
  Ref<PveAreaInfoVo> getAreaByAreaType(const std::string& key) const;

  // Starts a match: requests an opponent, and stores both sides in pve_me and pve_enemy.
  void startPve(const std::string& pveAreaName, const Callback<>& done, const Refused& refused = {});
  using Finished = Callback<const Ref<RewardResultVo>&>;  // the battle's result screen applies this reward
  // Reports the result of a match in cur_area to the server.
  void finishPve(const Value& battleData, const Finished& done, const Refused& refused = {});
  void weekReward(const std::string& pveAreaName, const Callback<>& done, const Refused& refused = {});

  // The opponent's team in the format of battle records.
  Value getPveBattleTeamVo(const PveCharaDataVo& enemyData) const;
  // A bot about as strong as the keeper; null if there is none.
  Ref<PveCharaDataVo> getBotVo(const PveAreaInfoVo& area) const;
  using Bots = std::vector<const PveBotRow*>;
  Bots getBotsByStar(int maxStar, const std::string& botType = "all") const;  // sorted by power, weakest first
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
