#pragma once
// The result of a battle: a feast with each monster's experience, or the night after a loss. A tap shows the other
// rewards and a level-up, then calls onComplete. This panel only displays rewards; BattlePanel grants them.
#include "game/model/reward_vo.h"
#include "ui/popups/trel_pop_panel.h"

class BattleVo;
class Clip;
class MonsterVo;
struct BattleOverPanelUI;

struct ExpRewardVo : Object {
  Ref<MonsterVo> vo;
  int addExp = 0, oldLevel = 0, newLevel = 0;
  bool levelUp() const { return newLevel != oldLevel; }
};

class BattleOverPanel : public TRELPopPanel {
 public:
  BattleOverPanel() : TRELPopPanel(0.5, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<BattleOverPanel>(); }

  std::vector<Ref<ExpRewardVo>> expRewards;  // set before win()
  RewardList reward;
  Callback<> onComplete;

  void win(const BattleVo& battle, const std::string& bossMessage);  // the message may contain markup
  void lose(const BattleVo& battle);                                 // also advises how to improve the team

 protected:
  void created() override;
  void init() override;
  void closeHandler() override { tapped(); }

 private:
  void playIn(const Ref<Clip>& movie);
  void showCard(size_t index);
  void enableContinue();
  void tapped();
  Ref<BattleOverPanelUI> ui_;
};
