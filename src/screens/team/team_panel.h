#pragma once
// Lets the player choose the monsters of a team. The place that opens it first selects the mode, and is shown again
// when the panel closes:
//   TeamPanel::getIns()->modeBattleTeam();
//   goTo(TeamPanel::getIns());
#include "screens/shared/places/page_panel.h"

class MonsterVo;
class TeamPositionVo;
class VuEvent;
struct TeamPanelUI;

class TeamPanel : public PagePanel {
 public:
  static Ref<TeamPanel> getIns() { return Singleton::getInstanceOrCreate<TeamPanel>(); }

  void modeBattleTeam();  // the three battle teams; the team of the selected tab is used in battles
  void modeOtherTeam(const std::string& teamName, const std::string& msg);  // a single team; `msg` explains its rule
  void update();  // shows the number of stars, and marks what violates the rules

  std::string curTeamName = "0";

 private:
  void created() override;
  void init() override;
  void showData(const std::string& teamName);
  void tabChanged();
  void pickMonster();
  void picked(const Ref<TeamPositionVo>& position, const Ref<MonsterVo>& mon);
  void changed(int position, bool joined);
  void checkFullGold() const;
  void viewMonster(VuEvent& event);
  void updateStars();
  void flash(const Ref<Node>& node);
  Ref<TeamPanelUI> ui_;
  std::vector<Weak<Node>> alerts_;  // the nodes that are flashing
  bool otherTeam_ = false;
};
