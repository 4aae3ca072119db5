#pragma once
// Lets code in a lower folder show a screen from a higher one. The lower folder declares the hook and calls it:
//   inline Hook<int> showLevelUp{"level-up"};        showLevelUp(level, done);
// The screen registers itself in its own source file:
//   static const bool showLevelUpHooked = showLevelUp.shownBy([](int level, const Callback<>& done) { … });
// Before Hooks::install(), or if no screen is registered, a call is logged and `done` is called immediately. So a whole
// session can run without screens.
#include "runtime/core/callback.h"
#include "runtime/time/inner_loop.h"

class Hooks : public Singleton {
 public:
  static void install() { getInstanceOrCreate<Hooks>(); }  // called at start-up, once screens can be shown
  static bool installed() { return hasIns<Hooks>(); }
  static void skip(const char* name, const Callback<>& done);
};

template <class... A>
class Hook {
 public:
  using Show = void (*)(A..., const Callback<>& done);
  constexpr explicit Hook(const char* name) : name_(name) {}

  bool shownBy(Show show) { return (show_ = show) != nullptr; }
  void operator()(A... a, const Callback<>& done = {}) const {
    InnerLoop::LeaveLoop outside;
    if (show_ && Hooks::installed())
      show_(a..., done);
    else
      Hooks::skip(name_, done);
  }

 private:
  const char* name_;
  Show show_ = nullptr;
};
