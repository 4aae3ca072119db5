#pragma once
// Base of tests with a ready keeper (docs/server.md lists them), who is logged in to a real server. Each test gets a
// server of its own. A reply arrives one frame after its request:
//
//   TEST_F(Session, SellsAnItem) {
//     BagCenter::getIns()->sell(id, 1, false, done(), refused());
//     waitForReplies();
//     EXPECT_EQ(outcome(), "done");
//   }
//
// In a Session, the game's services can't open screens (framework/hook.h), but dialogs and toasts appear. In a
// ScreenSession, screens open as in the game.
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

  void logIn(const std::string& keeper);  // another keeper, or the same one again, to reload the record from the server
  static LocalServer& server();
  static void waitForReplies() { Tour::wait(); }
  static void clock(int64_t seconds);  // advances game and server, and returns after the calls that come every second
  static void tapWhileWaiting();       // taps the screen while a request waits for its reply

  // Callbacks for an action; they accept any arguments. outcome() returns which of them were called since its last
  // call: "done", "refused", "done done", or "" if none was.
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
