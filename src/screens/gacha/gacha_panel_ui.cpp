#include "screens/gacha/gacha_panel_ui.h"

#include "game/centers/session/game.h"
#include "game/model/gacha_vo.h"
#include "game/model/game_sound.h"
#include "game/model/item_vo.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"

FIELDS_OF(GachaPanelUI, UIComponent, btn_buy, btn_buy11, btn_close, btn_jump, num_num, container_img, container_bg,
          container_ticket, container_ticket2, text_name, text_ticket, text_ticketHas, text_money, text_ke,
          text_moneyHas, text_keHas, text_buyMoney, text_des, mc_money, mc_ke, mc_moneyHas, mc_keHas, mc_11)

void GachaPanelUI::onSkinComplete() {
  btn_close->sound_click = GameSound::effect_click_close1;
  btn_jump->visible = false;
  container_img->setSize(230, 200);  // the art shows it enlarged
  text_name->scaleMode = true;
  mc_11->takesTaps = false;
  ticketX_ = container_ticket->x;
  ticketTextX_ = text_ticket->x;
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
    icon->loadNetBitImg(ItemVo::getImgSrc(type), true, true, 0);
    TipCenter::registTextTip(icon, ItemVo::getName(type));
  }
  text_ticketHas->text(std::to_string(held));
}

void GachaPanelUI::showHeld(bool gold, bool gems) {
  mc_moneyHas->visible = text_moneyHas->visible = gold;
  mc_keHas->visible = text_keHas->visible = gems;
  text_moneyHas->text(std::to_string(Master->money));
  text_keHas->text(std::to_string(Master->ke));
  placeTicket(*container_ticket2, *text_ticketHas, gold || gems);
}

void GachaPanelUI::showCost(bool gold, int cost, int tickets) {
  bool paid = cost > 0;
  mc_money->visible = text_money->visible = gold && paid;
  mc_ke->visible = text_ke->visible = !gold && paid;
  for (auto& text : {text_money, text_ke}) text->text("×" + std::to_string(cost));
  text_ticket->text("×" + std::to_string(tickets));
  placeTicket(*container_ticket, *text_ticket, paid);
}

void GachaPanelUI::placeTicket(Node& icon, Node& text, bool besideCurrency) {
  double aside = besideCurrency ? 0 : ticketTextX_ - text_money->x;
  icon.x = ticketX_ - aside;
  text.x = ticketTextX_ - aside;
}
