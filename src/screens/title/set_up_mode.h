#pragma once
// A hidden menu in which developers choose the server, the kind of login and the trace mode. It opens after entering
// the code `setUpCode` of the edition's settings: for each digit, tap the title's footer that many times, and then the
// logo once. From then on, each tap on the logo opens the menu. Without `setUpCode` the menu isn't available.
#include "runtime/core/callback.h"

class SetUpMode : public Object {
 public:
  explicit SetUpMode(std::string code) : code_(std::move(code)) {}
  void count() { ++taps_; }  // called at a tap on the footer
  bool enter();              // called at a tap on the logo; true if the code has been entered
  void open(const Callback<>& done);

 private:
  enum Question { SERVER, WHICH_SERVER, LOGIN, TRACE };
  void askSoon(Question question);
  void ask(Question question);
  void answer(Question question, bool yes);
  std::string code_, entered_;
  int taps_ = 0;
  Callback<> done_;
};
