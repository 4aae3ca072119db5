#pragma once
// Runs the game with its real server in simulated time, for tours, tests and benchmarks. The clocks of game and server
// advance with the frames. A frame doesn't end before all replies have arrived, so each request is answered one frame
// later, however busy the machine is. Uses the phones' edition if the platform is a phone. The server ends with the
// application.
#include "game/net/local_server.h"
#include "runtime/core/value.h"

class HomeEdition;

class HeadlessGame : public Singleton {
 public:
  static Ref<HeadlessGame> getIns();  // starts the server
  LocalServer& server() const;

  // Logs the previous keeper out, and a ready keeper in (docs/server.md lists them). Afterwards, no screen is open. If
  // `screens` is false, the game's services can't open screens through hooks (framework/hook.h), but dialogs and toasts
  // still appear. Throws if the login fails.
  void logIn(const std::string& keeper, bool screens = true);
  void openTitle();  // opens the title screen, as at the start of the program
  // With a census (runtime/core/census.h), returns the classes of the keeper's records that still exist, because a
  // service refers to them: "MonsterVo".
  std::string logOut();

  ~HeadlessGame() override;

 protected:
  void created() override;

 private:
  void waitForReplies();
  void waitFor(const char* what);
  void arrived() { arrived_ = true; }
  void load(const Value& payload);
  Ref<HomeEdition> edition_;
  bool prepared_ = false, arrived_ = false, awaiting_ = false;
};
