/*
 * Logs the screen's name, shows a notice and runs `closed` in the same call, so a waiting caller
 * goes on.
 */
#include "screens/shared/coming_soon.h"

#include "runtime/log.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

void comingSoon(const char* screen, const Callback<>& closed) {
  logLine("【screens】 there is no", screen);
  Alert::showMsg(lang("还在准备中，敬请期待！"));
  closed();
}
