#pragma once
// The keeper's cottage, behind the portrait of the top bar: achievements, diary, libraries, portraits and settings.
// It returns to the place that opened it last, whatever screens it has led to meanwhile.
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
