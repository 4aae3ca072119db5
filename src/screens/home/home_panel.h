#pragma once
// The keeper's cottage, which opens at a tap on the portrait in the top bar. It leads to achievements, diary,
// libraries, portraits and settings. When it closes, it returns to the last place that opened it, even if other screens
// have been opened from here since.
#include "screens/shared/next_tap.h"
#include "screens/shared/places/page_panel.h"

struct HomePanelUI;

class HomePanel : public PagePanel {
 public:
  static Ref<HomePanel> getIns() { return Singleton::getInstanceOrCreate<HomePanel>(); }
  void popInWith(const Ref<TRELPopPanel>& opener = nullptr) override;
  void update();

 private:
  void created() override;
  void init() override;
  void playEntrance();
  void leaveFor(const Ref<TRELPopPanel>& screen);
  void showMenu();
  void hideMenu();
  Ref<HomePanelUI> ui_;
  Ref<NextTap> nextTap_ = make<NextTap>();
};
