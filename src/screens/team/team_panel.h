#pragma once
// Where the keeper puts monsters into teams and takes them out. A place closes itself, chooses the mode and opens it:
//   TeamPanel::getIns()->modeBattleTeam();
//   goTo(TeamPanel::getIns());
// Closing shows that place again.
#include "screens/shared/places/page_panel.h"

class MonsterVo;
class TeamPositionVo;
class VuEvent;
struct TeamPanelUI;

class TeamPanel : public PagePanel {
 public:
  static Ref<TeamPanel> getIns() { return Singleton::getInstanceOrCreate<TeamPanel>(); }

  void modeBattleTeam();  // the three battle teams; the one whose tab is chosen is the one that fights
  void modeOtherTeam(const std::string& teamName, const std::string& msg);  // one team, with the text of its rule
  void update();                                                            // stars, and what breaks the rules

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
  std::vector<Weak<Node>> alerts_;  // what flashes
  bool otherTeam_ = false;
};
