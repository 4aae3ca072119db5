#pragma once
// The bar at the bottom of the ranch.
#include "ui/controls/vu_light_button.h"

class RoomVo;
class VuBitTextField;
class VuLoopMC;

// Opens the previous or next room, and shows the number of that room.
struct StoreGroundBtn : VuLightButton {
  Ref<VuBitTextField> text_id;
  FIELDS_IN_CPP
};

struct FarmInfoUI : UIComponent {
  Ref<TextField> text_id, text_num;
  Ref<Clip> mc_element;
  FIELDS_IN_CPP
};

// Shows how many monsters have grown up.
struct MainMenuTipUI : UIComponent {
  Ref<VuLightButton> btn_bg;
  Ref<TextField> text_text;
  FIELDS_IN_CPP
};

struct StoreGroundPanelBottomUI : UIComponent {
  Ref<VuLightButton> btn_monList, btn_zhanzheng, btn_stackGround, btn_outSide, btn_farmManage;
  Ref<StoreGroundBtn> btn_prev, btn_next;
  Ref<FarmInfoUI> ui_farminfo;
  Ref<MainMenuTipUI> ui_tip;
  Ref<VuLoopMC> mc_tipTeam;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void onData(const RoomVo& room);
};

struct StoreGroundPanelUI : UIComponent {
  StoreGroundPanelUI() : UIComponent("ui.StoreGroundPanelUI") {}
  Ref<StoreGroundPanelBottomUI> ui_bottom;
  FIELDS_IN_CPP
  void onSkinComplete() override;
};
