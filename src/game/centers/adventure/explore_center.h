#pragma once
// The expeditions: the keeper's teams and the areas that are open. The screens check whether an action is allowed.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class ExploreAreaVo;
class ExploreTeamVo;
class RewardResultVo;

class ExploreCenter : public KeeperCenter {
 public:
  static Ref<ExploreCenter> getIns();
  static Ref<ExploreTeamVo> makeTeamByData(const Value& row);

  Ref<ExploreTeamVo> getTeamById(int teamId) const;  // null if there is no such team
  bool hasFinishExplore() const;

  using Areas = std::vector<Ref<ExploreAreaVo>>;                  // only open areas
  Areas getAreaByTeam(const std::string& team = "normal") const;  // sorted by id as a number
  Areas getExploreAreas() const;                                  // all areas outside the mines, sorted by id as text
  Areas getMineAreas(const std::string& mine = "mine1") const;    // also sorted by id as text
  Ref<ExploreAreaVo> checkStage(const std::string& stage) const;  // the area that this stage opens, or null

  void addTeam(const Callback<>& done, const Refused& refused = {});
  // monsterIds[0] is the leader.
  void startExplore(int teamId, const std::vector<int64_t>& monsterIds, const std::string& area, const Callback<>& done,
                    const Refused& refused = {});
  void cancelExplore(int teamId, const Callback<>& done, const Refused& refused = {});
  // The callback gets the reward, which is already applied, and {monId, exp, level, levelUp} for each monster. `exp` is
  // the gain.
  using Finished = Callback<const Ref<RewardResultVo>&, const Value&>;
  void finishExplore(int teamId, const Finished& done, const Refused& refused = {});

 private:
  void teamAdded(const Callback<>& done, const Value& row);
  void started(const Callback<>& done, const Value& row, double startTime);
  void cancelled(int teamId, const Callback<>& done);
  void finished(int teamId, const Finished& done, const Value& reward, const Value& monExp, const Value& unlockStages);
  void comeHome(int teamId);
};
