#pragma once
// Plays the publisher for the home edition: logs in with an account that belongs to this installation, sells for play
// money, and tells nobody anything.
#include "game/bridge/qel_bridge.h"

class HomeBridge : public BaseQelBridge {
 public:
  static void useAccount(const std::string& uid);  // another than the installation's own, from now on

  Ref<Dispatcher> eventer() override { return events_; }
  void login(const LoggedIn& onComplete) override;
  void logout(Done onComplete) override;
  void payVok(Text tradeNo, Text itemName, int itemPrice, int itemNum, int totalPrice, Text discountInfo, const Paid& onSuccess, Done onFail) override;

 private:
  void confirm(Text tradeNo, const Paid& onSuccess, Done onFail);
  Ref<Dispatcher> events_ = make<Dispatcher>();
};
