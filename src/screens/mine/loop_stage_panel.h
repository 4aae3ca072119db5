#pragma once
// The weekly dungeon: a mine whose stages close and whose treasures return every week. The server decides when a new
// week begins. So a request is sent once a day, and the dungeon opens only after its reply.
//   LoopStagePanel::getIns()->open("clock1", refTo(this));
#include "screens/mine/mine_host_panel.h"

struct LoopStagePanelUI;

class LoopStagePanel : public MineHostPanel {
 public:
  static Ref<LoopStagePanel> getIns() { return Singleton::getInstanceOrCreate<LoopStagePanel>(); }
  static bool canOpen();  // false in the last hour of a week and in the first hour of the next one

  // Closes `from`, which opens again when the keeper leaves.
  void open(const std::string& dungeon, const Ref<TRELPopPanel>& from);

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
  // The screen to which the dungeon returns. openPanel() can't be used for that, because the team editor replaces it.
  Weak<TRELPopPanel> openPanel2_;
  bool asking_ = false;
};
