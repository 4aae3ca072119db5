#pragma once
// The lower bar of special places, with a button that leads back and two buttons that are described by the tables.
#include "screens/shared/places/qel_event_button.h"
#include "ui/popups/trel_pop_panel.h"

struct PlaceBarUI : UIComponent {
  Ref<VuLightButton> btn_close;
  Ref<QELEventButton> btn_1, btn_2;
  FIELDS(UIComponent, btn_close, btn_1, btn_2)

  void onSkinComplete() override { btn_close->sound_click = TRELPopPanel::closeSound; }
  void show(const Value& first, const Value& second) {
    btn_1->loadByBtnData(first);
    btn_2->loadByBtnData(second);
  }
};
