#pragma once
// One leaderboard, with the keeper's own row below it: of a boss, the arena or a mini-game.
//   RankPanel::getIns()->setRank(boss->rankId(), lang("地区威胁"));
//   RankPanel::getIns()->popIn();
#include "ui/popups/trel_pop_panel.h"

class RankVo;
struct RankPanelUI;

class RankPanel : public TRELPopPanel {
 public:
  enum ItemMode { POINTS, ARENA };  // in the arena, points come with the badge that they earn
  static auto getIns() { return Singleton::getInstanceOrCreate<RankPanel>(); }
  void setRank(const std::string& rankType, const std::string& rankTitle, ItemMode mode = POINTS);

  std::string curRankType;
  ItemMode itemMode = POINTS;

 private:
  void created() override;
  void init() override;
  void onRankLoaded(const Ref<RankVo>& board);
  Ref<RankPanelUI> ui_;
};
