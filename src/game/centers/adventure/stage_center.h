#pragma once
// The keeper's way through the stages.
#include "runtime/value.h"

class StageVo;

class StageCenter : public Singleton {
 public:
  static Ref<StageCenter> getIns();

  Ref<StageVo> getStage(const std::string& stageid) const;  // null, with a toast, when there is none
  const Value& getStageBattle(const std::string& stageid, const std::string& level) const;
  const Value& getStageReward(const std::string& stageid, const std::string& level) const;
  int countStars(int city = -1) const;  // of all cities
  bool isStageUnlock(const std::string& stageid, int level = 1) const;
  bool isStagePass(const std::string& stageid, int level = 1) const;
};
