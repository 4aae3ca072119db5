#pragma once
// The main menu, which all places show over their own content: the top bar, the wooden bar at the bottom, and the NPCs
// who want to talk. There is only one menu, and HubPanel moves it from place to place. While the menu is shown, it
// calls PeriodicUpdates every second.
#include "screens/shared/menu/main_menu_ui.h"

class TRELPopPanel;

class MainMenu : public Container {
 public:
  // If `showpanel` isn't null, it becomes curPanel().
  static Ref<MainMenu> getIns(const Ref<TRELPopPanel>& showpanel = nullptr);
  static double top();  // y of the top bar on the stage; larger if the screen has a notch

  Ref<MainMenuUI> ui = make<MainMenuUI>("ui.MainUI");
  Ref<TRELPopPanel> curPanel() const { return curPanel_.lock(); }  // the place that has shown the menu last

  void onIn();
  void onOut(const TRELPopPanel* hub = nullptr);  // with a hub: does nothing if another place has taken the menu over
  void update();
  void updateLiuhai();  // call it when the notch setting has changed
  void updateNpcList();
  void payHandler();

 private:
  void created() override;
  void leaveFor(const Ref<TRELPopPanel>& screen);
  void tasksChanged();
  void secondPassed();
  Weak<TRELPopPanel> curPanel_;
};
