#pragma once
// The four buttons that open around a monster on the ranch. The next tap anywhere closes them.
#include "screens/shared/next_tap.h"
#include "ui/controls/vu_light_button.h"

class GroundMon;

class MonMenuUI : public UIComponent {
 public:
  MonMenuUI() : UIComponent("ui.MonMenuUI") {}
  Ref<VuLightButton> btn_feed, btn_gift, btn_talk, btn_status;
  FIELDS_IN_CPP
  void onSkinComplete() override;

  Ref<GroundMon> curMon;  // null while the menu is closed
  void showout(const Ref<GroundMon>& mon, Container& screen);
  void close();

 private:
  std::vector<std::pair<Ref<Node>, Point>> places_;  // the buttons with their positions in the drawing
  Ref<NextTap> nextTap_ = make<NextTap>();
};
