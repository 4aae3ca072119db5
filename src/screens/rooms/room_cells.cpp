/*
 * Draws rooms as list cells in three layers: a kind with its capacity, a keeper's room with its
 * occupants, and a version that can be selected. Data that is not a RoomVo leaves a cell
 * unchanged.
 */
#include "screens/rooms/room_cells.h"

#include "framework/device/mobi_event.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "game/model/room_vo.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"

FIELDS_OF(RoomEditListItemLeftUI, VuSliderListItem, container_img, container_name, container_element, text_num)
FIELDS_OF(RoomListItem, RoomEditListItemLeftUI, text_id)

void RoomEditListItemLeftUI::onSkinComplete() {
  addEventListener(MobiEvent::CLICK(), on(this, [] { SoundCenter::getIns()->play(GameSound::effect_click1); }));
}

void RoomEditListItemLeftUI::onData(const Value& row) {
  auto room = row.as<RoomVo>();
  if (!room) return;
  container_img->fillNetBitImg(room->getImgSrc());
  container_name->loadNetBitImg(room->getNameSrc(), true, true, 0);
  container_element->loadNetBitImg(ImgCenter::getMonElement(room->element()));
  text_num->text(std::to_string(room->maxNum()));
}

void RoomListItem::onData(const Value& row) {
  auto room = row.as<RoomVo>();
  if (!room) return;
  RoomEditListItemLeftUI::onData(row);
  text_id->text(std::to_string(room->getPosition()));
  // Replaces the capacity that the base has just written, so it must come after it. With 3 inside,
  // 2 about to move in and space for 8, it shows 5 of 8.
  text_num->text(fraction(room->curNum() + (movingIn ? movingIn(*room) : 0), room->maxNum()));
}

void RoomSliderListItem::onSkinComplete() {
  VuLightButton::lightAndClick(refTo(this));
  addEventListener(MobiEvent::CLICK(), on<&RoomSliderListItem::sendSelect>(this));
}

// The point (142, 105) of the cell goes through stage coordinates into the other node's space.
Point RoomSliderListItem::middle(const Node& inSpaceOf) const { return inSpaceOf.toLocal(toStage({WIDTH / 2, 105})); }
