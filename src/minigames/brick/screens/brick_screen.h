#pragma once
// The base of the brick game's full screens. They cover the stage without dimming the game's background, and replace
// each other. The device's back key calls closeHandler().
#include "ui/controls/vu_button.h"
#include "ui/popups/trel_pop_panel.h"

class BrickScreen : public TRELPopPanel {
 public:
  void init() override;

 protected:
  void goTo(const Ref<TRELPopPanel>& next);
};

struct BrickSoundButton : VuButton {  // plays a click sound when it is tapped
  using VuButton::VuButton;
  void onSkinComplete() override;
  void colorEnabled(bool on);  // false: disables the button and makes it paler
};
