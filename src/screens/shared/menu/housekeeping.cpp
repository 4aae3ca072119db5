#include "screens/shared/menu/housekeeping.h"

#include "game/centers/farm/random_event_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/net/own_question.h"

void Housekeeping::secondPassed() {
  MasterCenter::getIns()->autoAddTi();
  if (checkDailyWorkJumpper_.jump()) {
    TaskCenter::getIns()->autoCheckResetLoopTask();
    RandomEventCenter::getIns()->autoCheckFarmEvent();
  }
  if (checkMailCd_.cooldown() && OwnQuestion::welcome()) {
    checkMailCd_.activity();
    MailCenter::getIns()->autoGetMailList();
  }
}
