#pragma once
// The skin that the library of monsters and the library of equipment share. The first tab shows all entries, the second
// one only those that are unlocked.
#include "ui/controls/vu_slider_list.h"
#include "ui/controls/vu_switch.h"

class LibPanelUI : public UIComponent {
 public:
  LibPanelUI() : UIComponent("ui.LibPanelUI") {}
  Ref<TextField> text_empty;  // shows how many entries are unlocked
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
