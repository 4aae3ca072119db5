#pragma once
// For menus and notes that go at the next tap, wherever it lands. The tap that opened them doesn't count, and a button
// that is hit acts first.
//   nextTap_->await(on<&MonMenuUI::close>(this));
#include "runtime/core/event.h"

class NextTap : public Object {
 public:
  void await(const Callback<>& tapped);  // in place of what it waited for
  void cancel();

 private:
  void listen();
  void hear();
  Callback<> tapped_;
};
