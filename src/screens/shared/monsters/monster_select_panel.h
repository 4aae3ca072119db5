#pragma once
// The picker of monsters. One call shows it and brings the answer:
//   MonsterSelectPanel::modeTeam("teamA", 0, on<&TeamPanel::place>(this, position));
// `picked` comes with a choice only; `ended` after it, and also when the picker was closed without one.
#include "screens/shared/places/page_panel.h"

class MonsterVo;
struct MonsterSelectPanelUI;

class MonsterSelectPanel : public PagePanel {
 public:
  using Monsters = std::vector<Ref<MonsterVo>>;
  using Picked = Callback<const Ref<MonsterVo>&>;
  static constexpr int NO_LIMIT = std::numeric_limits<int>::max();
  static auto getIns() { return Singleton::getInstanceOrCreate<MonsterSelectPanel>(); }

  // For a place in that team, on which one of that type stands (0: none). Picks null to leave the place empty.
  static void modeTeam(const std::string& teamName, int exceptMonsterType, const Picked& picked);
  // Any but `othermon`, which may be null; those of its species come first.
  static void modeSwitch(const Ref<MonsterVo>& othermon, bool exceptSQuality, const Picked& picked,
                         const Callback<>& ended = {});
  // For an expedition that has these members so far; there may be nulls among them.
  static void modeExplore(int minLevel, int maxLevel, const Monsters& members, const Picked& picked);
  // Any number, to be eaten. It asks back about precious ones and about wasted experience.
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
    Ref<MonsterVo> eater = {};  // of a feed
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
