#pragma once
// The cord at the right of the top bar, with mail, bag and quests. It can be pulled, and the pulls are counted.
#include "ui/controls/vu_light_button.h"

class Gesturer;
class PointerEvent;
class Tween;
class VuLoopMC;

class MainMenuTopRightUI : public UIComponent {
 public:
  Ref<VuLightButton> btn_mail, btn_bag, btn_task;
  Ref<Container> mc_tipMail;
  Ref<VuLoopMC> mc_tipTask;
  FIELDS_IN_CPP

  void startRightShow();  // it is hidden until it falls into view
  void onSkinComplete() override;

 private:
  void unfold();
  void pull(PointerEvent& finger);
  void stretch(PointerEvent& finger);
  void letGo(PointerEvent& finger);
  Ref<Gesturer> gesturer_;
  Ref<Tween> spring_;
  double length_ = 0;  // at rest
  int finger_ = 0;     // that pulls
};
