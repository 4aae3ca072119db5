#pragma once
// What is looked after while the keeper walks from place to place: stamina, the daily renewals, new mail. The main menu
// calls it each second.
#include "framework/drivers/cooldowner.h"
#include "framework/drivers/jumper.h"
#include "game/centers/keeper_center.h"

class Housekeeping : public KeeperCenter {
 public:
  static auto getIns() { return getInstanceOrCreate<Housekeeping>(); }
  void secondPassed();

 private:
  Jumper checkDailyWorkJumpper_{10};
  bool dailyWorkDue_ = false;
  Cooldowner checkMailCd_{120000};
};
