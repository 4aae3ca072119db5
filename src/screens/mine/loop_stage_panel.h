#pragma once
// The weekly dungeon: a mine whose stages close and whose treasures fill again every week. The server turns the week;
// this asks it once a day, and opens only when it knows.
//   LoopStagePanel::getIns()->open("clock1", refTo(this));
#include "screens/mine/mine_host_panel.h"

struct LoopStagePanelUI;

class LoopStagePanel : public MineHostPanel {
 public:
  static Ref<LoopStagePanel> getIns() { return Singleton::getInstanceOrCreate<LoopStagePanel>(); }
  static bool canOpen();  // not in the two hours around the turn of the week

  void open(const std::string& dungeon, const Ref<TRELPopPanel>& from);  // that one closes, and is the way back

 private:
  void created() override;
  void init() override;
  void goBack() override;
  bool opensMenu(const MineObject& spot) override;
  void comeIn(const Ref<TRELPopPanel>& from);
  void checkWeek();
  void loadComplete();
  void checkRefused();
  Ref<LoopStagePanelUI> ui_;
  std::string curDungeon_;
  Weak<TRELPopPanel> openPanel2_;  // the team editor takes the place of openPanel()
  bool asking_ = false;
};
