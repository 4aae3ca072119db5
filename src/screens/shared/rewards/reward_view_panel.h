#pragma once
// A bubble that points at something and tells what is in it. A tap beside it closes it.
#include "game/model/reward_vo.h"
#include "ui/popups/trel_pop_panel.h"

struct RewardViewPanelUI;

class RewardViewPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<RewardViewPanel>(); }
  void showRewardOn(const Node& dis, const RewardList& rewards, const std::string& msg = "");  // at its origin
  void init() override;

 private:
  void created() override;
  Ref<RewardViewPanelUI> ui_;
};
