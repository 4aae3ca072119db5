#pragma once
// The button of the game's screens: also brightens while touched, and plays the game's ordinary click.
#include "ui/controls/vu_button.h"

class VuLightButton : public VuButton {
 public:
  using VuButton::VuButton;
  static inline ButtonSounds all;  // start-up sets the click sound here
  // For anything else that acts as a button: the light alone, or the click as well.
  static TouchLighter& btnTouchLight();
  static void lightAndClick(const Ref<Node>& display);

  void onSkinComplete() override;
};
