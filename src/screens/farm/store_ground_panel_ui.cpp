/*
 * Fits the bar at the bottom of the ranch to the stage and fills it for one room. The
 * onSkinComplete() methods shift the skin's parts by the difference between the real stage and the
 * size it was built for, and onData() derives the labels and arrows from the room's position.
 */
#include "screens/farm/store_ground_panel_ui.h"

#include "framework/display/stage_locator.h"
#include "game/centers/session/game.h"
#include "game/model/room_vo.h"
#include "runtime/display/clip.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/texts/figures.h"

FIELDS_OF(StoreGroundBtn, VuLightButton, text_id)
FIELDS_OF(FarmInfoUI, UIComponent, text_id, text_num, mc_element)
FIELDS_OF(MainMenuTipUI, UIComponent, btn_bg, text_text)
FIELDS_OF(StoreGroundPanelBottomUI, UIComponent, btn_monList, btn_zhanzheng, btn_stackGround, btn_outSide,
          btn_farmManage, btn_prev, btn_next, ui_farminfo, ui_tip, mc_tipTeam)
FIELDS_OF(StoreGroundPanelUI, UIComponent, ui_bottom)

void StoreGroundPanelBottomUI::onSkinComplete() {
  // With an edge of 60, the left group moves 60 to the left and the right group 60 to the right.
  double edge = StageLocator::stageRight() - StageLocator::buildWidth;
  for (auto& node : std::initializer_list<Ref<Node>>{btn_prev, btn_stackGround}) node->x -= edge;
  for (auto& node : std::initializer_list<Ref<Node>>{btn_next, btn_monList, btn_zhanzheng, mc_tipTeam, btn_outSide})
    node->x += edge;
  ui_tip->text_text->takesTaps = false;
}

void StoreGroundPanelBottomUI::onData(const RoomVo& room) {
  int number = room.getPosition();  // 0 if the keeper has no room
  ui_farminfo->visible = number > 0;
  ui_farminfo->text_id->text(std::to_string(number));
  ui_farminfo->text_num->text(fraction(room.curNum(), room.maxNum()));
  ui_farminfo->mc_element->gotoAndStop(room.element());
  // With three rooms, room 1 shows just the next arrow, labelled 2, and room 3 just the previous
  // one, also labelled 2.
  btn_prev->visible = number > 1;
  btn_prev->text_id->text(std::to_string(number - 1));
  btn_next->visible = number < std::ssize(Master->rooms);
  btn_next->text_id->text(std::to_string(number + 1));
}

void StoreGroundPanelUI::onSkinComplete() { ui_bottom->y = StageLocator::stageBottom() - StageLocator::buildHeight; }
