#pragma once
// The edition that works without a publisher or an online server: its server runs on this machine and keeps its data in
// the game's storage. install() sets the edition's switches and addresses, before the game itself starts.
#include "game/net/local_server.h"

class HomeEdition : public Singleton {
 public:
  enum Device { PHONE, DESKTOP };  // a phone logs in automatically; the desktop shows the account form
  static Ref<HomeEdition> install(Device device, const LocalServer::Options& options = {});
  static void launch(const std::string& language = {});  // call it after install(): starts the launcher, then the game

  explicit HomeEdition(const LocalServer::Options& options) : server(options) {}
  ~HomeEdition() override;
  LocalServer server;
};
