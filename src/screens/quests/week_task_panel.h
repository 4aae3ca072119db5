#pragma once
// Four weeks of goals, which the server counts, and a present for each week.  make<WeekTaskPanel>()->popIn();
#include "ui/popups/trel_pop_panel.h"

struct WeekTaskPanelUI;

struct WeekTaskType {
  static std::string getDes(const std::string& kind, int num);  // markup; empty, with a dialog, for an unknown kind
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
