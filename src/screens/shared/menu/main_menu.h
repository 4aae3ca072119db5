#pragma once
// What every place wears over its own content: the top bar, the wood at the bottom, and those who want to talk. There
// is one, and HubPanel takes it from place to place. While it is in, the keeper's housekeeping runs.
#include "screens/shared/menu/main_menu_ui.h"

class TRELPopPanel;

class MainMenu : public Container {
 public:
  static Ref<MainMenu> getIns(const Ref<TRELPopPanel>& showpanel = nullptr);  // one that is given becomes curPanel()
  static double top();  // of the top bar on the stage: lower while it keeps clear of a notch

  Ref<MainMenuUI> ui = make<MainMenuUI>("ui.MainUI");
  Ref<TRELPopPanel> curPanel() const { return curPanel_.lock(); }  // the place that took it last

  void onIn();
  void onOut(const TRELPopPanel* hub = nullptr);  // with a hub: nothing when another has taken over since
  void update();
  void updateLiuhai();  // after the notch setting has changed
  void updateNpcList();
  void payHandler();

 private:
  void created() override;
  void leaveFor(const Ref<TRELPopPanel>& screen);
  void tasksChanged();
  void secondPassed();
  Weak<TRELPopPanel> curPanel_;
};
