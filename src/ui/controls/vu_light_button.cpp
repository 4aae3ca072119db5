#include "ui/controls/vu_light_button.h"

TouchLighter& VuLightButton::btnTouchLight() {
  static auto shared = make<TouchLighter>();
  return *shared;
}

void VuLightButton::onSkinComplete() {
  VuButton::onSkinComplete();
  btnTouchLight().setDisplay(refTo<Node>(this));
  takeSounds(VuLightButton::all);
}
