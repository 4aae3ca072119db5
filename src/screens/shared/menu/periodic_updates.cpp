#include "screens/shared/menu/periodic_updates.h"

#include "game/centers/farm/random_event_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/net/background_request.h"

void PeriodicUpdates::secondPassed() {
  MasterCenter::getIns()->autoAddTi();
  if (checkMailCd_.cooldown() && BackgroundRequest::allowed()) {
    checkMailCd_.activity();
    MailCenter::getIns()->autoGetMailList();
  }
  // The following requests block taps until no request is in transit any more. To keep that short, they are sent alone:
  // after the request for mail, and after those that a place sends when it opens.
  dailyWorkDue_ |= checkDailyWorkJumpper_.jump();
  if (!dailyWorkDue_ || !BackgroundRequest::allowed()) return;
  dailyWorkDue_ = false;
  TaskCenter::getIns()->autoCheckResetLoopTask();
  RandomEventCenter::getIns()->autoCheckFarmEvent();
}
