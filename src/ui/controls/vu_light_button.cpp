/*
 * Adds touch lighting and a click sound to buttons and other nodes, using one lighter that all of
 * them share.
 */
#include "ui/controls/vu_light_button.h"

#include "framework/device/mobi_event.h"
#include "ui/sound/sound_center.h"

static void playClick() { SoundCenter::getIns()->play(VuLightButton::all.sound_click); }

TouchLighter& VuLightButton::btnTouchLight() {
  static auto shared = make<TouchLighter>();
  return *shared;
}

void VuLightButton::lightAndClick(const Ref<Node>& display) {
  btnTouchLight().setDisplay(display);
  display->addEventListener(MobiEvent::CLICK(), on<&playClick>());
}

void VuLightButton::onSkinComplete() {
  VuButton::onSkinComplete();
  btnTouchLight().setDisplay(refTo<Node>(this));
  // Comes after the base call, so that these sounds replace VuButton's defaults.
  applySounds(VuLightButton::all);
}
