#pragma once
// Rewards for the number of species in the library; each is an achievement. ActiCenter opens it through showMonCol.
#include "ui/popups/trel_pop_panel.h"

struct MonColPanelUI;

class MonColPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void claim();
  Ref<MonColPanelUI> ui_;
};
