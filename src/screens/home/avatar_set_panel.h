#pragma once
// The album of the portraits that the keeper has earned, to choose one from. Made anew for each showing.
#include "ui/popups/trel_pop_panel.h"

struct AvatarSetPanelUI;

class AvatarSetPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void fill();
  void save();
  void saved();
  Ref<AvatarSetPanelUI> ui_;
};
