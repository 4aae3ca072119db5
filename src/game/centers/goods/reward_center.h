#pragma once
// Where the rewards of replies enter the keeper's record.
#include "framework/hook.h"
#include "game/model/reward_result_vo.h"

// The reward reveal. The flag: a level-up is looked for when it closes. `done` comes after that.
inline Hook<const RewardList&, bool> showRewards{"reward reveal"};

class RewardCenter : public Singleton {
 public:
  static Ref<RewardCenter> getIns();
  static Ref<RewardResultVo> getRewardResultVoByData(const Value& data);  // nothing is applied

  // How gains are shown: not here, by toasts, or in the reveal. Only the last calls onShowPanelComplete.
  enum Show { SILENT, ALERT, PANEL };
  void getReward(const Ref<RewardResultVo>& result, Show show = SILENT, const Callback<>& onShowPanelComplete = {},
                 bool checkLevelUp = true);
  Ref<RewardResultVo> getRewardByData(const Value& data, Show show = SILENT,
                                      const Callback<>& onShowPanelComplete = {});
};
