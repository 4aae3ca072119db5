#pragma once
// The skin of the town, with its houses and the bar that leads to other places.
#include "screens/shared/places/qel_event_button.h"
#include "screens/shared/places/venue_panel.h"
#include "ui/controls/vu_loop_mc.h"

class CityVo;

class CityMiddleUI : public UIComponent {
 public:
  Ref<VuLightButton> btn_globalMap, btn_bar, btn_market, btn_xiehui, btn_shop;
  Ref<VuLoopMC> mc_taskTip_globalMap, mc_taskTip_bar, mc_taskTip_market, mc_taskTip_xiehui, mc_taskTip_shop;
  Ref<VuLoopMC> mc_tipAlch;   // shows that alchemy has finished; null if the skin has no such mark
  Ref<Container> mc_cityMap;  // the decoration of the square; null if the skin has none
  FIELDS_IN_CPP
  void onSkinComplete() override;

  void updateFunction();  // shows which houses are open
  // Shows the town's frame of every clip called mc_town: houses, signs and people.
  void showTown(int cid);
  // Shows the country's own pictures of the association and the square, if it has any.
  void showCountry(const CityVo& city);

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
