#pragma once
// The seven-day check-in: a house of seven windows. The next one can be opened once a day; any other tells what is in
// it.
#include "ui/popups/trel_pop_panel.h"

struct DailyCheckPanelUI;

class DailyCheckPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<DailyCheckPanel>(); }
  void init() override;

 private:
  void created() override;
  void update();
  Ref<DailyCheckPanelUI> ui_;
};
