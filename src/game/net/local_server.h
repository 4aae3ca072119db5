#pragma once
// The game's server (docs/server.md) as a process of this machine, on a free port. It ends with this object, and with
// the program however that ends. When it has ended by itself, the next request starts it anew. Start it after the
// application.
//
//   LocalServer server({.development = true, .steppedClock = true});
//   NetCenter::CENTER_SERVER = server.address();
#include <string>

#include "game/net/server_control.h"
#include "runtime/core/object.h"

class LocalServer {
 public:
  using enum ServerControl::Mishap;
  struct Options {
    bool development = false;  // with the ready keepers
    // For tests and tours: it is a Saturday evening, the date runs with the loop's clock on both sides, and chance is
    // seeded.
    bool steppedClock = false;
  };

  explicit LocalServer(const Options& options);  // throws when the program can't be started
  ~LocalServer();
  std::string address() const;  // of the centre server; its login reply names the others

  void kill();     // without warning
  void restart();  // at the same address, with what it had confirmed

  // The stepped clock:
  void moveDate(int64_t seconds);  // the device's date alone, as a sleep or a hand at the settings does
  void advance(int64_t seconds);   // the game's clock too: time has passed
  void failNext(const std::string& path, ServerControl::Mishap mishap);
  bool mishapWaits() const { return control_->mishap != NONE; }  // its request hasn't come yet
  bool holding() const { return control_->holding; }
  void release();                                 // the held answer
  void form(int seed) { control_->form = seed; }  // from now on it sends what another server might (0: no more)

 private:
  struct Watch;
  void start();
  bool ended() const;

  const Options options_;
  const std::string data_;  // its folder
  int memory_ = -1, listener_ = -1, lifeline_ = -1, process_ = 0, port_ = 0;
  ServerControl* control_ = nullptr;
  Ref<Watch> watch_;
};
