#pragma once
// A ready keeper (docs/server.md lists them) logged in against the real server, which each test has for
// itself. A reply is there one frame after its request:
//
//   TEST_F(Session, SellsAnItem) {
//     BagCenter::getIns()->sell(id, 1, false, done(), refused());
//     settle();
//     EXPECT_EQ(outcome(), "done");
//   }
//
// In a Session hooks show nothing, though dialogs and toasts do; in a ScreenSession screens open as in the game.
#include "game/centers/session/game.h"
#include "game/net/local_server.h"
#include "support/headless.h"

class Session : public Headless {
  struct Calls : Object {
    void note(const char* what) { noted += (noted.empty() ? "" : " ") + std::string(what); }
    std::string noted;
  };

 protected:
  explicit Session(const std::string& keeper = "rich", bool screens = false);

  void logIn(const std::string& keeper);  // another one, or the same anew: the record is then the server's
  static LocalServer& server();
  static void settle() { Tour::wait(); }
  static void clock(int64_t seconds);  // both clocks move on, and what looks each second has seen it
  static void tapWhileWaiting();       // for a reply

  // Callbacks for an action, whatever arguments it brings. outcome() tells which were called since it was last asked:
  // "done", "refused", "done done", "".
  auto done() { return on<&Calls::note>(calls_.get(), "done"); }
  auto refused() { return on<&Calls::note>(calls_.get(), "refused"); }
  std::string outcome() { return std::exchange(calls_->noted, {}); }

 private:
  Ref<Calls> calls_ = make<Calls>();
  bool screens_;
};

class ScreenSession : public Session {
 protected:
  explicit ScreenSession(const std::string& keeper = "rich") : Session(keeper, true) {}
};
