#pragma once
// The keeper's achievements: the open and the claimed ones, telling of goals that are met, and the claim.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class AchiVo;
class RewardResultVo;

class AchiCenter : public KeeperCenter {
 public:
  static Ref<AchiCenter> getIns();

  void checkLocalAchiList();  // at login: both lists, from the table and the history
  // After the counters of that kind have changed. show: also tells of those that it has told of before.
  void autoCheck(const std::string& type = "all", bool show = false);
  void finishAchi(const Ref<AchiVo>& achi, const Callback<>& done = {}, const Refused& refused = {});  // open or not
  void unlockLocalAchi(int achiId);  // unless it is unknown, open or claimed

  std::vector<Ref<AchiVo>> getShowAchis() const;  // by id as a text
  bool hasCompleteAchi() const;
  bool checkAchiFinished(int achiId) const;

 private:
  void keepAsClaimed(const Ref<AchiVo>& achi);
  void claimed(const Ref<AchiVo>& achi, const Callback<>& done, const Ref<RewardResultVo>& reward);
};
