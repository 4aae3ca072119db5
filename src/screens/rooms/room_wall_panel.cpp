#include "screens/rooms/room_wall_panel.h"

#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "ui/controls/vu_button.h"

void RoomWallPanel::hang(const Ref<UIComponent>& skin) {
  wearWhole(skin)->sound_click = GameSound::effect_click_close1;
}

void RoomWallPanel::init() {
  closeOnBack();
  ImgCenter::addFsMask(*this);
}

bool RoomWallPanel::teaching() {
  return TaskCenter::getIns()->getProcessTask("1001012") && !GuideCenter::getIns()->checkFin(GSub::BUILD_OVER);
}
