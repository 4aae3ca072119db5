#pragma once
// Shows the leaderboard of a boss, of the arena or of a mini-game, with the keeper's own row below it.
//   RankPanel::getIns()->setRank(boss->rankId(), lang("地区威胁"));
//   RankPanel::getIns()->popIn();
#include "ui/popups/trel_pop_panel.h"

class RankVo;
struct RankPanelUI;

class RankPanel : public TRELPopPanel {
 public:
  enum ItemMode { POINTS, ARENA };  // ARENA shows the badge that the points earn, too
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
