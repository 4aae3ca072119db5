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
  // The following requests block taps until no request is in transit any more. To keep that time short, they are sent
  // only when the requests for mail and those of a newly opened place have been answered.
  dailyWorkDue_ |= checkDailyWorkJumpper_.jump();
  if (!dailyWorkDue_ || !BackgroundRequest::allowed()) return;
  dailyWorkDue_ = false;
  TaskCenter::getIns()->autoCheckResetLoopTask();
  RandomEventCenter::getIns()->autoCheckFarmEvent();
}
