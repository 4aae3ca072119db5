#pragma once
// The cord at the right end of the top bar, with the buttons for mail, bag and quests. The player can pull the cord.
// The pulls are counted for an achievement.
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

  void startRightShow();  // lowers the cord with the buttons into view; it is hidden before
  void onSkinComplete() override;

 private:
  void unfold();
  void pull(PointerEvent& touch);
  void stretch(PointerEvent& touch);
  void released(PointerEvent& touch);
  Ref<Gesturer> gesturer_;
  Ref<Tween> spring_;
  double length_ = 0;  // height without a pull, in px
  int touchId_ = 0;    // id of the touch that pulls the cord
};
