#pragma once
// A new name for the keeper, for one of the bag's rename items:  make<ChangeNamePanel>()->popIn();
#include "ui/popups/trel_pop_panel.h"

struct ChangeNamePanelUI;

class ChangeNamePanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void confirm();
  void answered(bool changed);
  Ref<ChangeNamePanelUI> ui_;
};
