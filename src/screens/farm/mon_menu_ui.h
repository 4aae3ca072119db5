#pragma once
// The four buttons that come out around a monster of the ranch. The next tap anywhere closes them.
#include "screens/shared/next_tap.h"
#include "ui/controls/vu_light_button.h"

class GroundMon;

class MonMenuUI : public UIComponent {
 public:
  MonMenuUI() : UIComponent("ui.MonMenuUI") {}
  Ref<VuLightButton> btn_feed, btn_gift, btn_talk, btn_status;
  FIELDS_IN_CPP
  void onSkinComplete() override;

  Ref<GroundMon> curMon;  // none while it is closed
  void showout(const Ref<GroundMon>& mon, Container& screen);
  void close();

 private:
  std::vector<std::pair<Ref<Node>, Point>> places_;  // of the buttons, as drawn
  Ref<NextTap> nextTap_ = make<NextTap>();
};
