#pragma once
// Effects of triggers that take time. BattleTrigger keeps and steps them until they are completed.
#include "framework/drivers/cooldowner.h"
#include "runtime/core/callback.h"
#include "runtime/core/value.h"

class BattleMon;

class BaseTriggerEffect : public Object {
 public:
  explicit BaseTriggerEffect(const Value& record);
  virtual void complete() { completed = true; }
  virtual void step() {}

  std::string id, type;
  Value para;
  bool completed = false;
};

// Calls a function after a period of battle time, unless a given unit has died by then.
class DelayTriggerEffect : public BaseTriggerEffect {
 public:
  using BaseTriggerEffect::BaseTriggerEffect;
  void init(int time, const Callback<>& call, BattleMon* whoMustLive = nullptr);
  void complete() override;
  void step() override;

  Callback<> func;
  Cooldowner timer{0};
  BattleMon* mondeadcheck = nullptr;
};
