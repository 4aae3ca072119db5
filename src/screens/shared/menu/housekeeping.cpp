#include "screens/shared/menu/housekeeping.h"

#include "game/centers/farm/random_event_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/net/background_request.h"

void Housekeeping::secondPassed() {
  MasterCenter::getIns()->autoAddTi();
  if (checkMailCd_.cooldown() && BackgroundRequest::allowed()) {
    checkMailCd_.activity();
    MailCenter::getIns()->autoGetMailList();
  }
  // These hold taps until nothing is out any more. So they go alone: after the letters, and what an arrival asks for.
  dailyWorkDue_ |= checkDailyWorkJumpper_.jump();
  if (!dailyWorkDue_ || !BackgroundRequest::allowed()) return;
  dailyWorkDue_ = false;
  TaskCenter::getIns()->autoCheckResetLoopTask();
  RandomEventCenter::getIns()->autoCheckFarmEvent();
}
