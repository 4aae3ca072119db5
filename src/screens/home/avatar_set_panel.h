#pragma once
// Lets the player choose one of the portraits that the keeper has earned. Create a new instance for each showing.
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
