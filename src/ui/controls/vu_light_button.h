#pragma once
// The button of the game's screens. It also brightens while touched, and plays the usual click.
#include "ui/controls/vu_button.h"

class VuLightButton : public VuButton {
 public:
  using VuButton::VuButton;
  static inline ButtonSounds all;  // start-up sets the click sound here
  // For other nodes that act as buttons: btnTouchLight().setDisplay(node) only brightens the node while it is touched,
  // and lightAndClick(node) also plays the click sound.
  static TouchLighter& btnTouchLight();
  static void lightAndClick(const Ref<Node>& display);

  void onSkinComplete() override;
};
