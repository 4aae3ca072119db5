#include "screens/gacha/gacha_panel_ui.h"

#include "game/centers/session/game.h"
#include "game/model/gacha_vo.h"
#include "game/model/item_vo.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"

FIELDS_OF(GachaPanelUI, UIComponent, btn_buy, btn_buy11, btn_close, btn_jump, num_num, container_img, container_bg,
          container_ticket, container_ticket2, text_name, text_ticket, text_ticketHas, text_money, text_ke,
          text_moneyHas, text_keHas, text_buyMoney, text_des, mc_money, mc_ke, mc_moneyHas, mc_keHas, mc_11)

void GachaPanelUI::onSkinComplete() {
  btn_jump->visible = false;
  container_img->setSize(230, 200);  // the size in the art's own units; the art enlarges this child
  // Sets the size of the icons explicitly, because the art of these containers is larger: it also covers the text
  // beside the icon, so that a touch there shows the ticket's name.
  for (auto& icon : {container_ticket, container_ticket2}) icon->setSize(48, 35);
  text_name->scaleMode = true;
  mc_11->takesTaps = false;
}

void GachaPanelUI::showMachine(const GachaVo& machine) {
  if (machine.hasImgBg()) container_bg->loadNetBitImg(machine.getImgBgSrc(), false, true, 0);
  container_img->visible = !machine.hideImg();
  if (!machine.hideImg()) container_img->loadNetBitImg(machine.getImgSrc(), true, true, 0);
  text_des->visible = !machine.hideText();
  text_des->text(machine.des());
  text_name->text(machine.name());
}

void GachaPanelUI::showTicket(int type, int held) {
  bool takes = type != -1;
  container_ticket->visible = container_ticket2->visible = text_ticket->visible = text_ticketHas->visible = takes;
  if (!takes) return;
  for (auto& icon : {container_ticket, container_ticket2}) {
    icon->fillNetBitImg(ItemVo::getImgSrc(type));
    TipCenter::registTextTip(icon, ItemVo::getName(type));
  }
  text_ticketHas->text(std::to_string(held));
}

void GachaPanelUI::showCurrency(bool gold) {
  mc_money->visible = mc_moneyHas->visible = text_money->visible = text_moneyHas->visible = gold;
  mc_ke->visible = mc_keHas->visible = text_ke->visible = text_keHas->visible = !gold;
  text_moneyHas->text(std::to_string(Master->money));
  text_keHas->text(std::to_string(Master->ke));
}
