#pragma once
// The keeper's way through the stages: which are open and passed at which of their three levels, starting one, the end
// of a won battle, and the weekly loop stages. Nobody else writes that part of the history.
#include "game/centers/keeper_center.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/stage_vo.h"
#include "game/net/refused.h"

class RewardResultVo;

class StageCenter : public KeeperCenter {
 public:
  static Ref<StageCenter> getIns();

  // Whether an event came in place of the battle; its reward, already granted, or null; the event. With a reward,
  // toasts are held back until the screen that shows the event resumes them.
  using Started = Callback<bool, const Ref<RewardResultVo>&, const Value&>;
  void startStage(const std::string& stageTypeId, int stageLevel, const Started& done, const Refused& refused = {});
  // The reward, which the battle's result screen grants; the stamina spent, the stages locked, and the monsters'
  // experience.
  using Finished = Callback<const Ref<RewardResultVo>&, int, const Value&, const Value&>;
  void finishStageBattle(const Value& battledata, const Finished& done, const Refused& refused = {});

  // Stages come as lists of ids, or none. True: passed, or opened, for the first time.
  bool passLocalStage(const std::string& stageid, int level, int costTi, const Value& unlockStages = {},
                      const Value& lockStages = {});
  bool unlockStage(const std::string& stageid, int level = 1, bool show = false);
  void unlockLocalStages(const Value& stages, bool show = false);
  void lockLocalStages(const Value& stages);

  // Both hand on the reply.
  void checkLoopStage(const Callback<const Value&>& done, const Refused& refused = {});
  void getStageOnceReward(const std::string& stageRewardId, const Callback<const Value&>& done,
                          const Refused& refused = {});

  Ref<StageVo> getStage(const std::string& stageid) const;  // null, with a toast, when there is none
  const Value& getStageBattle(const std::string& id, int level) const { return StageVo(id).getBattle(level); }
  const Value& getStageReward(const std::string& id, int level) const { return StageVo(id).getReward(level); }
  int countStars(int city = -1) const { return Master->history->countStars(city); }  // of all cities
  bool isStageUnlock(const std::string& id, int level = 1) const { return Master->history->isStageUnlock(id, level); }
  bool isStagePass(const std::string& id, int level = 1) const { return Master->history->isStagePass(id, level); }

 private:
  void started(const Started& done, bool isEvent, const Value& event);
  void battleFinished(const Value& position, const Finished& done, const Value& reward, int costTi,
                      const Value& unlockStages, const Value& lockStages, const Value& monsterExp);
  void weekChecked(const Callback<const Value&>& done, const Value& reply);
  void treasureTaken(const std::string& rewardId, const Callback<const Value&>& done, const Value& reply);
};
