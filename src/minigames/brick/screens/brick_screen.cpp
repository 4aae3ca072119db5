#include "minigames/brick/screens/brick_screen.h"

void BrickScreen::init() {
  dim(0);
  closeOnBack();
}

void BrickScreen::goTo(const Ref<TRELPopPanel>& next) {
  showOut();
  next->popIn();
}

void BrickSoundButton::colorEnabled(bool on) {
  enabled(on);
  alpha = on ? 1 : 0.4;
}
