#pragma once
// Plays the publisher for the home edition: logs in with an account that belongs to this installation, sells for play
// money, and tells nobody anything.
#include "game/bridge/play_shop_bridge.h"

class HomeBridge : public PlayShopBridge {
 public:
  static void useAccount(const std::string& uid);  // another than the installation's own, from now on

  Ref<Dispatcher> eventer() override { return events_; }
  void login(const LoggedIn& onComplete) override;
  void logout(Done onComplete) override;

 private:
  Ref<Dispatcher> events_ = make<Dispatcher>();
};
