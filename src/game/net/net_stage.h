#pragma once
// Requests of the stages: the start, the report of a won battle, and the weekly stages.
#include "game/net/net_service.h"

class NetStage : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetStage>(); }

  using Started = Callback<bool, const Value&>;  // arguments: triggerEvent, stageEvent
  // Arguments: reward, costTi, unlockStage, lockStage, monsterExpInfos.
  using Finished = Callback<const Value&, int, const Value&, const Value&, const Value&>;

  void startStage(const std::string& stageTypeId, int level, const Started& done, const Refused& refused = {}) {
    request("stageService/stageStart", {{"stageTypeId", stageTypeId}, {"stageLevel", std::to_string(level)}}, done,
            refused, {"triggerEvent", "stageEvent"});
  }
  void finishStageBattle(const Value& battledata, const Finished& done, const Refused& refused = {}) {
    request("battleService/battleEnd", {{"battleData", battledata}}, done, refused,
            {"reward", "costTi", "unlockStage", "lockStage", "monsterExpInfos"});
  }
  // The next two call `done` with the whole reply.
  void getStageReward(const std::string& stageRewardId, const Reply& done, const Refused& refused = {}) {
    request("loopStageService/getStageReward", {{"rewardId", stageRewardId}}, done, refused, {REPLY});
  }
  void checkLoopStage(const Reply& done, const Refused& refused = {}) {
    request("loopStageService/checkNextWeek", {}, done, refused, {REPLY});
  }
};
