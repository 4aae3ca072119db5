#pragma once
// The developers' hidden way to choose server, kind of login and trace mode. Its code is tapped digit by digit: that
// many times on the title's footer, then once on the logo; from then on a tap on the logo opens it. Without `setUpCode`
// in the edition's settings there is no such mode.
#include "runtime/core/callback.h"

class SetUpMode : public Object {
 public:
  explicit SetUpMode(std::string code) : code_(std::move(code)) {}
  void count() { ++taps_; }  // a tap on the footer
  bool enter();              // a tap on the logo; true: the code was given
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
