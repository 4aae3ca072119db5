#pragma once
// For menus and tips that close at the next tap anywhere. The tap that opened them doesn't count. If the tap hits a
// button, the button acts first.
//   nextTap_->await(on<&MonMenuUI::close>(this));
#include "runtime/core/event.h"

class NextTap : public Object {
 public:
  void await(const Callback<>& callback);  // replaces an earlier callback
  void cancel();

 private:
  void listen();
  void tapped();
  Callback<> tapped_;
};
