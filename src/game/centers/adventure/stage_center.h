#pragma once
// The keeper's progress through the stages: which of their three levels are open and passed, the start of a stage, the
// end of a won battle, and the weekly stages. Only this class changes the stages in the keeper's history.
#include "game/centers/keeper_center.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/stage_vo.h"
#include "game/net/refused.h"

class RewardResultVo;

class StageCenter : public KeeperCenter {
 public:
  static Ref<StageCenter> getIns();

  // The callback gets three arguments: true if an event replaces the battle; the event's reward, which is already
  // applied, or null; and the event. If there is a reward, toasts are paused until the screen that shows the event
  // resumes them.
  using Started = Callback<bool, const Ref<RewardResultVo>&, const Value&>;
  void startStage(const std::string& stageTypeId, int stageLevel, const Started& done, const Refused& refused = {});
  // The callback gets the reward, which the battle's result screen applies; the stamina spent; the stages that the
  // server has locked again; and the monsters' experience.
  using Finished = Callback<const Ref<RewardResultVo>&, int, const Value&, const Value&>;
  void finishStageBattle(const Value& battledata, const Finished& done, const Refused& refused = {});

  // `unlockStages`, `lockStages` and `stages` are lists of ids, or null. passLocalStage() and unlockStage() return true
  // if the level is passed or opened for the first time.
  bool passLocalStage(const std::string& stageid, int level, int costTi, const Value& unlockStages = {},
                      const Value& lockStages = {});
  bool unlockStage(const std::string& stageid, int level = 1, bool show = false);
  void unlockLocalStages(const Value& stages, bool show = false);
  void lockLocalStages(const Value& stages);

  // The next two functions call `done` with the reply.
  void checkLoopStage(const Callback<const Value&>& done, const Refused& refused = {});
  void getStageOnceReward(const std::string& stageRewardId, const Callback<const Value&>& done,
                          const Refused& refused = {});

  Ref<StageVo> getStage(const std::string& stageid) const;  // shows a toast and returns null if there is no such stage
  const Value& getStageBattle(const std::string& id, int level) const { return StageVo(id).getBattle(level); }
  const Value& getStageReward(const std::string& id, int level) const { return StageVo(id).getReward(level); }
  int countStars(int city = -1) const { return Master->history->countStars(city); }  // -1: all towns together
  bool isStageUnlock(const std::string& id, int level = 1) const { return Master->history->isStageUnlock(id, level); }
  bool isStagePass(const std::string& id, int level = 1) const { return Master->history->isStagePass(id, level); }

 private:
  void started(const Started& done, bool isEvent, const Value& event);
  void battleFinished(const Value& position, const Finished& done, const Value& reward, int costTi,
                      const Value& unlockStages, const Value& lockStages, const Value& monsterExp);
  void weekChecked(const Callback<const Value&>& done, const Value& reply);
  void treasureTaken(const std::string& rewardId, const Callback<const Value&>& done, const Value& reply);
};
