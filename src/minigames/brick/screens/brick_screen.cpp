/*
 * Gives the brick screens their common opening and their way to replace each other, and adds a
 * click sound and a pale disabled look to buttons.
 */
#include "minigames/brick/screens/brick_screen.h"

#include "game/model/game_sound.h"
#include "minigames/brick/brick_game_sound.h"

void BrickScreen::init() {
  dim(0);
  closeOnBack();
}

void BrickScreen::goTo(const Ref<TRELPopPanel>& next) {
  showOut();
  next->popIn();
}

static void click() { BrickGameSound::play(GameSound::effect_click1); }

void BrickSoundButton::onSkinComplete() {
  VuButton::onSkinComplete();
  onClick(on<&click>());
}

void BrickSoundButton::colorEnabled(bool on) {
  enabled(on);
  alpha = on ? 1 : 0.4;
}
