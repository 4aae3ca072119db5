#pragma once
// The edition that needs nobody else: its server runs on this machine, with its data in the game's storage, and a
// bridge of our own plays the publisher. It sets the switches and the addresses; the game's own start comes after it.
#include "game/net/local_server.h"

class HomeEdition : public Singleton {
 public:
  enum Device { PHONE, DESKTOP };  // a phone logs in by itself, the desktop has the account form
  static Ref<HomeEdition> install(Device device, const LocalServer::Options& options = {});
  static void launch(const std::string& language = {});  // then: the launcher, which ends in the game

  explicit HomeEdition(const LocalServer::Options& options) : server(options) {}
  ~HomeEdition() override;
  LocalServer server;
};
