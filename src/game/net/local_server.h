#pragma once
// Runs the game's server (docs/server.md) as a process on this machine, on a free port. The process ends with this
// object, and also when the program ends or crashes. If the server ends unexpectedly, the next request restarts it.
// Create the object after the application.
//
//   LocalServer server({.development = true, .steppedClock = true});
//   NetCenter::CENTER_SERVER = server.address();
#include <string>

#include "game/net/server_control.h"
#include "runtime/core/object.h"

class LocalServer {
 public:
  using enum ServerControl::SimulatedFailure;
  struct Options {
    bool development = false;  // adds accounts with keepers for testing
    // For tests and tours: starts on a Saturday evening, the date follows the loop's clock in game and server, and the
    // server's random numbers have a fixed seed.
    bool steppedClock = false;
  };

  explicit LocalServer(const Options& options);  // throws if the program can't be started
  ~LocalServer();
  std::string address() const;  // of the centre server; its login reply contains the addresses of the others

  void kill();     // ends the server at once, without giving it time to finish
  void restart();  // keeps the port and all data of confirmed requests

  // Both require steppedClock. moveDate() only changes the device's date, as its settings or a standby do. advance()
  // also advances the game's clock, as if time had passed.
  void moveDate(int64_t seconds);
  void advance(int64_t seconds);
  void failNext(const std::string& path, ServerControl::SimulatedFailure failure);
  bool failurePending() const { return control_->failure != NONE; }  // the request that should fail hasn't arrived yet
  bool holding() const { return control_->holding; }
  void release();  // sends the reply that HELD is holding back
  // Makes the server vary the form of its replies, as other servers might. `seed` selects the variants; 0 ends this.
  void form(int seed) { control_->form = seed; }

 private:
  struct Watch;
  void start();
  bool ended() const;

  const Options options_;
  const std::string data_;  // folder of the server's data
  int memory_ = -1, listener_ = -1, lifeline_ = -1, process_ = 0, port_ = 0;
  ServerControl* control_ = nullptr;
  Ref<Watch> watch_;
};
