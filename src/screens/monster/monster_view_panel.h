#pragma once
// Shows all details of one of the keeper's monsters, and offers all actions for it. The monster may be in a slot of the
// hatchery, as an egg, young or grown, or live in a room.
//   MonsterViewPanel::show(mon);
// monster_view_panel.cpp contains the display, monster_view_actions.cpp the actions of the buttons.
#include "ui/popups/trel_pop_panel.h"

class Clip;
class FeedShow;
class ItemVo;
class JumpToNumEffect;
class MonsterViewPanelUI;
class MonsterVo;
class TextField;

class MonsterViewPanel : public TRELPopPanel {
 public:
  using Monsters = std::vector<Ref<MonsterVo>>;
  static auto getIns() { return Singleton::getInstanceOrCreate<MonsterViewPanel>(); }
  static void show(const Ref<MonsterVo>& mon);

  Ref<MonsterViewPanelUI> ui;
  Ref<MonsterVo> curvo;
  // The record that is displayed: `curvo` as the player last saw it or, while the result of feeding plays, a copy that
  // catches up with `curvo`.
  Ref<MonsterVo> vo() const;

  void update(bool buffbar = false, bool jumpNum = false);  // buffbar: the bar glides; jumpNum: the numbers count up
  void showInfo(bool jumpNum = false);
  void hideInfo();  // hides all values, as for a monster that isn't grown yet
  void updateName();
  void guide();
  void flashBondButton();  // lets the button for the bond flash

  // Actions for the monster in `curvo`. They also work while the panel is closed. Feeding and gifts open the panel to
  // show the result.
  void btnFeedHandler();
  void btnGiftHandler();
  void motouHandler();  // starts a talk with the monster

 private:
  void created() override;
  void init() override;
  void reset() override;
  void showGrowing();
  void showAdult(bool buffbar, bool jumpNum);
  void showFeel();
  void showPotentialAndBond(bool shown);
  void showNumber(const Ref<TextField>& field, int number, bool jump);
  void stopCounting();
  void secondupdate();
  void modeChanged(const Ref<MonsterVo>& mon);
  void checkUnseen();
  void reveal();
  void resumeAfterGrowth();
  void panelClosed();
  void equipChanged(const Ref<MonsterVo>& mon, int part, bool ornamentChange);
  void closeByButton();
  void checkAchivement();

  void bindActions();
  bool refusedAsAway() const;
  void feed(const Monsters& foods);
  void fed(const Ref<MonsterVo>& before);
  void feedShown();
  void sendGift(const Ref<ItemVo>& item);
  void gifted(int addPoint);
  void pointOnce(const char* lesson, const Ref<Node>& button, const std::string& hint);
  void askToSell();
  void askToSellAgain();
  void sell();
  void sold();
  void switchLock();
  void lockSwitched(const Ref<MonsterVo>& mon, bool lock);
  void chooseSpeedUp();
  void speedUp(int count);
  void spedUp();
  void growthChecked();
  void collect();
  void openMenu();
  void moveRoom();
  void rename();
  void openLibrary();
  void openPotential();
  void openSkins();
  void openBond();
  void openFineBreeding();

  Ref<FeedShow> feedShow_;
  Weak<Clip> light_;  // the light that plays when the monster has grown
  std::vector<Ref<JumpToNumEffect>> counting_;
  bool gift_ = false;  // the monster was fed or got a gift during this showing
  int rightGift_ = 0;  // reaction to the last gift: -1 rejected, 0 accepted, 1 delighted
};
