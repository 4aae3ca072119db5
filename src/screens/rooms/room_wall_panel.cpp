/*
 * Sets up what the room screens share, and works out from the history, the current quest and the
 * guide whether the lesson is still due.
 */
#include "screens/rooms/room_wall_panel.h"

#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"

void RoomWallPanel::init() {
  closeOnBack();
  ImgCenter::addFsMask(*this);
}

bool RoomWallPanel::teaching() {
  return Master->history->openFarmBuild() && TaskCenter::getIns()->getProcessTask(GQuest::BUILD) &&
         !GuideCenter::getIns()->checkFin(GSub::BUILD_OVER);
}
