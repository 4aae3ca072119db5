#pragma once
// All about one of the keeper's monsters, and all that may be done with it: an egg or a young one in its slot, a grown
// one waiting there, or one that lives in a room.
//   MonsterViewPanel::show(mon);
// What it shows is in monster_view_panel.cpp, what its buttons do in monster_view_actions.cpp.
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
  // What is on show: `curvo` as it was last seen, and while a feed's result plays a copy that catches up with it.
  Ref<MonsterVo> vo() const;

  void update(bool buffbar = false, bool jumpNum = false);  // the bar glides; the numbers count
  void showInfo(bool jumpNum = false);
  void hideInfo();  // as of one that isn't grown yet
  void updateName();
  void guide();
  void drawToBond();  // its button flashes

  // These also work while the panel is closed, on `curvo`; a feed and a gift open it with their result.
  void btnFeedHandler();
  void btnGiftHandler();
  void motouHandler();  // a talk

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
  void look();
  void reveal();
  void goOn();
  void leftEarly();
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
  Weak<Clip> light_;  // of its birth
  std::vector<Ref<JumpToNumEffect>> counting_;
  bool gift_ = false;  // it was fed or given something during this showing
  int rightGift_ = 0;  // what it made of the last gift: -1 rejected, 0 accepted, 1 delighted
};
