#pragma once
// The picker for monsters. One call opens it and passes the player's choice to a callback:
//   MonsterSelectPanel::modeTeam("teamA", 0, on<&TeamPanel::place>(this, position));
// `picked` is called only if the player chooses. `ended` is called after it, and also if the player closes the picker.
#include "screens/shared/places/page_panel.h"

class MonsterVo;
struct MonsterSelectPanelUI;

class MonsterSelectPanel : public PagePanel {
 public:
  using Monsters = std::vector<Ref<MonsterVo>>;
  using Picked = Callback<const Ref<MonsterVo>&>;
  static constexpr int NO_LIMIT = std::numeric_limits<int>::max();
  static auto getIns() { return Singleton::getInstanceOrCreate<MonsterSelectPanel>(); }

  // Picks a monster for a place in the team `teamName`. `exceptMonsterType` is the species that has the place now, or
  // 0. If the player empties the place, `picked` is called with null.
  static void modeTeam(const std::string& teamName, int exceptMonsterType, const Picked& picked);
  // Offers all monsters but `othermon`, which may be null. Monsters of the same species as `othermon` come first.
  static void modeSwitch(const Ref<MonsterVo>& othermon, bool exceptSQuality, const Picked& picked,
                         const Callback<>& ended = {});
  // Picks a member for an expedition. `members` are the monsters chosen so far, with null for empty places.
  static void modeExplore(int minLevel, int maxLevel, const Monsters& members, const Picked& picked);
  // Picks any number of monsters as food for `eater`. The player has to confirm if valuable monsters are among them, or
  // if `eater` can't use all of the experience.
  static void modeFeed(const Ref<MonsterVo>& eater, const Callback<const Monsters&>& picked, const Callback<>& ended);

 private:
  void created() override;
  void init() override;
  void reset() override;
  void closeHandler() override;
  struct Request {
    Picked one = {};
    Callback<const Monsters&> many = {};
    Callback<> ended = {};
    Ref<MonsterVo> eater = {};  // used by modeFeed()
    bool forTeam = false;
  };
  void open(Request request, const std::string& instruction, const Monsters& monsters);
  Monsters chosen() const;
  void selectionChanged();
  void updateSort();
  void askAboutStars();
  void askAboutTraining();
  void askAboutOverflow();
  void complete();
  void leaveEmpty();
  Ref<MonsterSelectPanelUI> ui_;
  Request request_;
};
