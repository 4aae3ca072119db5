#pragma once
// The booth of an egg machine. The fields for gold and gems are in the same place, and only one kind is visible.
#include "ui/controls/vu_num_stepper.h"

class GachaVo;
class VuBitTextField;
class VuImgContainer;

struct GachaPanelUI : UIComponent {
  GachaPanelUI() : UIComponent("ui.GachaPanelUI") {}
  Ref<VuLightButton> btn_buy, btn_buy11, btn_close, btn_jump;
  Ref<VuLightNumStepper> num_num;
  Ref<VuImgContainer> container_img, container_bg, container_ticket, container_ticket2;
  Ref<VuBitTextField> text_name, text_ticket, text_ticketHas, text_money, text_ke, text_moneyHas, text_keHas,
      text_buyMoney;
  Ref<TextField> text_des;
  Ref<Node> mc_money, mc_ke, mc_moneyHas, mc_keHas, mc_11;
  FIELDS_IN_CPP

  void showMachine(const GachaVo& machine);
  void showTicket(int type, int held);  // type -1: the machine takes no tickets
  void showCurrency(bool gold);
  void onSkinComplete() override;
};
