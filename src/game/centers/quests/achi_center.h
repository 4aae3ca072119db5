#pragma once
// The keeper's achievements: lists of open and claimed ones, notifications when a goal is met, and claiming the reward.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class AchiVo;
class RewardResultVo;

class AchiCenter : public KeeperCenter {
 public:
  static Ref<AchiCenter> getIns();

  void checkLocalAchiList();  // called at login: builds the lists of open and claimed achievements
  // Notifies the player of achievements whose goal is met. Call this after changing a value on which goals of the kind
  // `type` depend. With `show`, earlier notifications are repeated.
  void autoCheck(const std::string& type = "all", bool show = false);
  // Claims the reward. Also works for achievements that aren't open.
  void finishAchi(const Ref<AchiVo>& achi, const Callback<>& done = {}, const Refused& refused = {});
  void unlockLocalAchi(int achiId);  // does nothing if the achievement is unknown, open or claimed

  std::vector<Ref<AchiVo>> getShowAchis() const;  // sorted by id as text
  bool hasCompleteAchi() const;
  bool checkAchiFinished(int achiId) const;

 private:
  void addClaimed(const Ref<AchiVo>& achi);
  void claimed(const Ref<AchiVo>& achi, const Callback<>& done, const Ref<RewardResultVo>& reward);
};
