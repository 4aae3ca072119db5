#pragma once
// An event with goals for four weeks and a reward for each week. The server counts the progress.
//   make<WeekTaskPanel>()->popIn();
#include "ui/popups/trel_pop_panel.h"

struct WeekTaskPanelUI;

struct WeekTaskType {
  // Returns markup. For an unknown kind, reports an error to the player and returns an empty string.
  static std::string getDes(const std::string& kind, int num);
};

class WeekTaskPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void ask();
  void update();
  void showWeeks(const std::string& current);
  void claim();
  Ref<WeekTaskPanelUI> ui_;
};
