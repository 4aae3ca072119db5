#pragma once
// Adds the rewards in replies to the keeper's data.
#include "framework/hook.h"
#include "game/model/reward_result_vo.h"

// Shows a reward. If the flag is set, the keeper's level is updated when the reward's panel closes. The callback is
// called after that.
inline Hook<const RewardList&, bool> showRewards{"reward reveal"};

class RewardCenter : public Singleton {
 public:
  static Ref<RewardCenter> getIns();
  static Ref<RewardResultVo> getRewardResultVoByData(const Value& data);  // only reads the reward and doesn't apply it

  // SILENT shows nothing, ALERT shows toasts, PANEL shows the reward's panel. Only PANEL calls onShowPanelComplete.
  enum Show { SILENT, ALERT, PANEL };
  void getReward(const Ref<RewardResultVo>& result, Show show = SILENT, const Callback<>& onShowPanelComplete = {},
                 bool checkLevelUp = true);
  Ref<RewardResultVo> getRewardByData(const Value& data, Show show = SILENT,
                                      const Callback<>& onShowPanelComplete = {});
};
