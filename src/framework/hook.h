#pragma once
// What a lower folder asks a higher one to show. The lower one declares it and calls it:
//   inline Hook<int> showLevelUp{"level-up"};        showLevelUp(level, done);
// The screen says in its own source file that it is the one:
//   static const bool showLevelUpHooked = showLevelUp.shownBy([](int level, const Callback<>& done) { … });
// Until Hooks::install(), and while no screen has spoken up, a call is one log line and then `done`: so a whole session
// plays without a screen.
#include "runtime/core/callback.h"
#include "runtime/time/inner_loop.h"

class Hooks : public Singleton {
 public:
  static void install() { getInstanceOrCreate<Hooks>(); }  // at start-up, once screens can be shown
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
    InnerLoop::Outside outside;
    if (show_ && Hooks::installed())
      show_(a..., done);
    else
      Hooks::skip(name_, done);
  }

 private:
  const char* name_;
  Show show_ = nullptr;
};
