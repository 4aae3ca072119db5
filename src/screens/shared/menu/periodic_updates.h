#pragma once
// Regular tasks while the keeper is in a place with the main menu: restores stamina, renews the daily commissions and
// events, and fetches new mail. The main menu calls it every second.
#include "framework/drivers/cooldowner.h"
#include "framework/drivers/jumper.h"
#include "game/centers/keeper_center.h"

class PeriodicUpdates : public KeeperCenter {
 public:
  static auto getIns() { return getInstanceOrCreate<PeriodicUpdates>(); }
  void secondPassed();

 private:
  Jumper checkDailyWorkJumpper_{10};
  bool dailyWorkDue_ = false;
  Cooldowner checkMailCd_{120000};
};
