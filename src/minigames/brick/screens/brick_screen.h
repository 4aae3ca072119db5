#pragma once
// What the full screens of the brick game share. They fill the stage, undimmed over the game's backdrop, and follow
// each other; the device's back key calls closeHandler().
#include "ui/controls/vu_button.h"
#include "ui/popups/trel_pop_panel.h"

class BrickScreen : public TRELPopPanel {
 public:
  void init() override;

 protected:
  void goTo(const Ref<TRELPopPanel>& next);
};

struct BrickSoundButton : VuButton {  // clicks at the tap
  using VuButton::VuButton;
  void onSkinComplete() override;
  void colorEnabled(bool on);  // enabled, or off and faint
};
