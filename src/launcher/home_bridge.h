#pragma once
// The publisher's bridge of the home edition. It logs in with an account that belongs to this installation, sells for
// play money, and sends no data to anybody.
#include "game/bridge/play_shop_bridge.h"

class HomeBridge : public PlayShopBridge {
 public:
  static void useAccount(const std::string& uid);  // replaces the installation's account

  Ref<Dispatcher> eventer() override { return events_; }
  void login(const LoggedIn& onComplete) override;
  void logout(Done onComplete) override;

 private:
  Ref<Dispatcher> events_ = make<Dispatcher>();
};
