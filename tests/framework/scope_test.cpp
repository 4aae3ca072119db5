/*
 * Tests calls that are scheduled through a Scope or Caller, and hooks that pass control to a
 * screen. The callbacks write into a Diary, whose text then shows which calls ran and in what
 * order.
 */
#include "framework/drivers/scope.h"

#include "framework/drivers/caller.h"
#include "framework/hook.h"
#include "support/headless.h"

namespace {
struct Diary : Object {
  std::string text;
  Ref<Scope> scope = make<Scope>();
  void write(const char* word) { text += word; }
  void tick() { text += "."; }
  void quit() { scope->end(); }
};
using ScopeTest = Headless;

TEST_F(ScopeTest, CallsInChronologicalOrderExceptWhilePaused) {
  auto diary = make<Diary>();
  diary->scope->after(2500, on<&Diary::write>(diary.get(), "late"));
  diary->scope->after(10, on<&Diary::write>(diary.get(), "soon"));
  diary->scope->eachSecond(on<&Diary::tick>(diary.get()));
  // Scheduling the same call again doesn't double it: 3100 ms give three dots, not six.
  diary->scope->eachSecond(on<&Diary::tick>(diary.get()));
  diary->scope->pause();
  Tour::wait(5000);
  EXPECT_EQ(diary->text, "");
  diary->scope->resume();
  // The pause didn't use up any delay. All calls fall due within this step and still run by time:
  // 10, 1000, 2000, 2500 and 3000 ms.
  Loop::step(3100);
  EXPECT_EQ(diary->text, "soon..late.");
}

TEST_F(ScopeTest, RunsNothingAfterItsEnd) {
  auto diary = make<Diary>();
  // The end comes before both the call at 6 ms and the first frame call, so the text stays empty.
  diary->scope->after(5, on<&Diary::quit>(diary.get()));
  diary->scope->after(6, on<&Diary::write>(diary.get(), "late"));
  diary->scope->eachFrame(on<&Diary::tick>(diary.get()));
  Tour::wait(100);
  EXPECT_EQ(diary->text, "");
}

TEST_F(ScopeTest, StopsCallsRegardlessOfTheirArguments) {
  auto diary = make<Diary>();
  diary->scope->after(50, on<&Diary::write>(diary.get(), "scope"));
  Caller::delayCall(on<&Diary::write>(diary.get(), "caller"), 50);
  diary->scope->every(20, on<&Diary::tick>(diary.get()), 2);
  // The callback is given without its word, yet it matches the scheduled one. tick() is another
  // method and still runs its two times.
  diary->scope->stop(on<&Diary::write>(diary.get()));
  Caller::stopCall(on<&Diary::write>(diary.get()));
  Tour::wait(200);
  EXPECT_EQ(diary->text, "..");
}

using HookTest = Headless;

TEST_F(HookTest, ContinuesAtOnceIfNoScreenIsInstalled) {
  auto diary = make<Diary>();
  Hook<Diary*> show{"diary"};
  show.shownBy([](Diary* shown, const Callback<>&) { shown->write("shown"); });
  show(diary.get(), on<&Diary::tick>(diary.get()));
  // Until now the hook skipped its screen and called the callback, which wrote the dot. From here
  // on the screen is shown, and this one ignores its callback, so no second dot follows.
  Hooks::install();
  show(diary.get(), on<&Diary::tick>(diary.get()));
  EXPECT_EQ(diary->text, ".shown");
}
}  // namespace
