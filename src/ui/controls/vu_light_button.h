#pragma once
// The button of the game's screens: also brightens while touched, and plays the game's ordinary click.
#include "ui/controls/vu_button.h"

class VuLightButton : public VuButton {
 public:
  using VuButton::VuButton;
  static inline ButtonSounds all;        // start-up sets the click sound here
  static TouchLighter& btnTouchLight();  // for anything else that acts as a button

  void onSkinComplete() override;
};
