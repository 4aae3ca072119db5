#pragma once
// A bubble that points at a node, such as a chest, and shows a list of rewards. A tap beside the bubble closes it.
#include "game/model/reward_vo.h"
#include "ui/popups/trel_pop_panel.h"

struct RewardViewPanelUI;

class RewardViewPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<RewardViewPanel>(); }
  // Points at the origin of `dis`.
  void showRewardOn(const Node& dis, const RewardList& rewards, const std::string& msg = "");
  void init() override;

 private:
  void created() override;
  Ref<RewardViewPanelUI> ui_;
};
