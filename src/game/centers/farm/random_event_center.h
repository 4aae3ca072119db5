#pragma once
// The event that may wait on the farm. The server decides whether one comes, which, and when it may be asked again.
#include "game/centers/keeper_center.h"
#include "game/net/own_question.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

class RandomEventCenter : public KeeperCenter {
 public:
  static Ref<RandomEventCenter> getIns();

  bool farmEventCooldown() const;  // the time to ask has come
  bool hasFarmEvent() const;
  void autoCheckFarmEvent();
  // With a `currentTime`, in milliseconds, the server only says that our clock is ahead.
  void getFarmEventHandler(bool hasEvent, const Value& currentTime, const std::string& typeId,
                           const Value& masterEventTimer);
  using Finished = Callback<const Ref<RewardResultVo>&>;  // granted; the caller shows it
  void finishFarmEvent(const Finished& done, const Refused& refused = {});

  bool atLeastRefreshOnce = false;  // what the record says of events is up to date

 private:
  void finished(const Finished& done, const Value& reward, const Value::List& getTasks);
  OwnQuestion question_{10000};
};
