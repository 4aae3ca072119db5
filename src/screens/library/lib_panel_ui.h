#pragma once
// The cabinet in which both libraries show their entries: all of them, or on the second tab the unlocked ones.
#include "ui/controls/vu_slider_list.h"
#include "ui/controls/vu_switch.h"

class LibPanelUI : public UIComponent {
 public:
  LibPanelUI() : UIComponent("ui.LibPanelUI") {}
  Ref<TextField> text_empty;  // the count
  Ref<VuSliderList> list_lib;
  Ref<VuLightSwitch> switch_tab;
  Ref<VuLightButton> btn_close;
  FIELDS_IN_CPP

  bool unlockedOnly() const { return switch_tab->flag() == UNLOCKED; }
  void showCount(size_t unlocked, int all);
  void onSkinComplete() override { switch_tab->selectFlag(ALL); }

 private:
  enum Tab { ALL = 1, UNLOCKED };
};
