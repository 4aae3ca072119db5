#pragma once
// The skin of the town: its houses, and the bar with the ways out.
#include "screens/shared/places/qel_event_button.h"
#include "screens/shared/places/venue_panel.h"
#include "ui/controls/vu_loop_mc.h"

class CityVo;

class CityMiddleUI : public UIComponent {
 public:
  Ref<VuLightButton> btn_globalMap, btn_bar, btn_market, btn_xiehui, btn_shop;
  Ref<VuLoopMC> mc_taskTip_globalMap, mc_taskTip_bar, mc_taskTip_market, mc_taskTip_xiehui, mc_taskTip_shop;
  Ref<VuLoopMC> mc_tipAlch;   // a skin may leave out this and the next
  Ref<Container> mc_cityMap;  // what stands in the square
  FIELDS_IN_CPP
  void onSkinComplete() override;

  void updateFunction();                 // which houses are open
  void showTown(int cid);                // its frame of every clip called mc_town: houses, signs, strollers
  void showCountry(const CityVo& city);  // its own pictures of association and square, where it has any

 private:
  Ref<Container> ownHall_ = make<Container>(), ownSquare_ = make<Container>();
};

struct CityBottomUI : UIComponent {
  Ref<VuLightButton> btn_wild, btn_farm, btn_weekTask;
  Ref<VuLoopMC> mc_taskTip_wild, mc_taskTip_farm;
  Ref<QELEventButton> btn_event, btn_event2;
  FIELDS_IN_CPP
};

struct CityPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<CityMiddleUI> ui_mid;
  Ref<CityBottomUI> ui_bottom;
  Ref<CityPanelTopUI> ui_top;
  FIELDS_IN_CPP
};
