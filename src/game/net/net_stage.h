#pragma once
// Stages of the story, and the weekly ones.
#include "game/net/net_requests.h"

class NetStage : public NetService<NetStage> {
 public:
  static constexpr const char *START_STAGE = "stageService/stageStart", *FINISH_STAGE = "battleService/battleEnd",
                              *GET_STAGE_REWARD = "loopStageService/getStageReward",
                              *CHECK_LOOP_STAGE = "loopStageService/checkNextWeek";

  // Whether an event takes the battle's place, and that event.
  void startStage(const std::string& stageTypeId, const std::string& level,
                  const Callback<bool, const Value&>& onComplete, const OnFail& onFail = {}) {
    post(START_STAGE, {{"stageTypeId", stageTypeId}, {"stageLevel", level}},
         give(onComplete, "triggerEvent", "stageEvent"), onFail);
  }
  // reward, costTi, unlockStage, lockStage, monsterExpInfos
  void finishStageBattle(
      const Value& battledata,
      const Callback<const Value&, int, const Value::List&, const Value::List&, const Value::List&>& onComplete,
      const OnFail& onFail = {}) {
    post(FINISH_STAGE, {{"battleData", battledata}},
         give(onComplete, "reward", "costTi", "unlockStage", "lockStage", "monsterExpInfos"), onFail);
  }
  void getStageReward(const std::string& stageRewardId, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(GET_STAGE_REWARD, {{"rewardId", stageRewardId}}, give(onComplete), onFail);
  }
  void checkLoopStage(const OnReply& onComplete, const OnFail& onFail = {}) {
    post(CHECK_LOOP_STAGE, {}, give(onComplete), onFail);
  }
};
