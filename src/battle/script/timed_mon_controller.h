#pragma once
// A unit's controller that acts once per interval, beginning one interval after the latest start(). The time stops
// while the field is paused.
#include "battle/script/base_mon_controller.h"
#include "framework/drivers/cooldowner.h"

class TimedMonController : public BaseMonController {
 public:
  void init() override { cd = Cooldowner(interval()); }
  void start() override { cd.activity(); }
  void step() override {
    if (!cd.cooldown()) return;
    cd.activity();
    act();
  }

  Cooldowner cd{0};

 protected:
  virtual int interval() const { return para["interval"].whole(); }  // ms
  virtual void act() = 0;
};
