/*
 * Writes the player's points and coins into the status box. It subscribes to the MONEY event once
 * its skin is ready, and its owners call update() when they open.
 */
#include "minigames/brick/screens/status_info_ui.h"

#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_event.h"
#include "minigames/brick/brick_master_vo.h"

FIELDS_OF(StatusInfoUI, UIComponent, text_point, text_money)

void StatusInfoUI::onSkinComplete() {
  text_point->scaleMode = text_money->scaleMode = true;
  BrickEvent::MONEY.subscribe(on<&StatusInfoUI::update>(this));
}

void StatusInfoUI::update() {
  text_point->text(std::to_string(BrickDataCenter::master().getPoint()));
  text_money->text(std::to_string(BrickDataCenter::master().money));
}
