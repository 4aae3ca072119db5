#pragma once
// The random event on the farm. The server decides whether there is one, which one, and when to check again.
#include "game/centers/keeper_center.h"
#include "game/net/background_request.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

class RandomEventCenter : public KeeperCenter {
 public:
  static Ref<RandomEventCenter> getIns();

  bool farmEventCooldown() const;  // true if it is time to check for an event
  bool hasFarmEvent() const;
  void autoCheckFarmEvent();
  // If `currentTime` (in milliseconds) is set, the reply only means that the game's clock is ahead of the server's.
  void getFarmEventHandler(bool hasEvent, const Value& currentTime, const std::string& typeId,
                           const Value& masterEventTimer);
  using Finished = Callback<const Ref<RewardResultVo>&>;  // the reward is already applied; the caller shows it
  void finishFarmEvent(const Finished& done, const Refused& refused = {});

  bool atLeastRefreshOnce = false;  // the keeper's event data is up to date

 private:
  void finished(const Finished& done, const Value& reward, const Value::List& getTasks);
  BackgroundRequest eventRequest_{10000};
};
