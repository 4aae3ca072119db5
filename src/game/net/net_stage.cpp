#include "game/net/net_stage.h"

Ref<NetStage> NetStage::getIns() { return getInstanceOrCreate<NetStage>(); }

void NetStage::startStage(const std::string& stageTypeId, const std::string& level, const Started& done,
                          const Refused& refused) {
  ask("stageService/stageStart", {{"stageTypeId", stageTypeId}, {"stageLevel", level}}, done, refused,
      {"triggerEvent", "stageEvent"});
}

void NetStage::finishStageBattle(const Value& battledata, const Finished& done, const Refused& refused) {
  ask("battleService/battleEnd", {{"battleData", battledata}}, done, refused,
      {"reward", "costTi", "unlockStage", "lockStage", "monsterExpInfos"});
}

void NetStage::getStageReward(const std::string& stageRewardId, const Callback<const Value&>& done,
                              const Refused& refused) {
  ask("loopStageService/getStageReward", {{"rewardId", stageRewardId}}, done, refused, {REPLY});
}

void NetStage::checkLoopStage(const Callback<const Value&>& done, const Refused& refused) {
  ask("loopStageService/checkNextWeek", {}, done, refused, {REPLY});
}
