#include "runtime/time/inner_loop.h"

#include "framework/drivers/caller.h"
#include "runtime/core/random_source.h"
#include "runtime/time/tween.h"
#include "support/headless.h"

namespace {
// Records the frames in which its delayed call and its tween arrive, each with a random number.
struct Diary : Object {
  Ref<InnerLoop> loop = make<InnerLoop>(7);
  std::vector<std::pair<int, double>> entries;

  void begin() {
    InnerLoop::EnterLoop inside(loop);
    Caller::delayCall(on<&Diary::note>(this), 70, 0);
    wander();
  }
  void note() { entries.emplace_back(loop->frame(), uniform()); }
  void wander() {
    note();
    tween(refTo(this), 0.02 + uniform() / 10, {}, {.onComplete = on<&Diary::wander>(this)});
  }
};
using InnerLoopTest = Headless;
}  // namespace

TEST_F(InnerLoopTest, GivesTheSameResultAtEveryFrameRate) {
  auto byHand = make<Diary>();
  byHand->begin();
  for (int i = 0; i < 120; ++i) byHand->loop->step();
  ASSERT_GT(byHand->entries.size(), 40u);

  for (int rate : {20, 60, 144}) {
    auto diary = make<Diary>();
    diary->begin();
    diary->loop->run();
    for (int i = 0; i < 2 * rate; ++i) {
      uniform();  // random numbers outside the inner loop must not change those inside
      Loop::step(1000.0 / rate);
    }
    EXPECT_EQ(diary->entries, byHand->entries) << rate;
  }
}

TEST_F(InnerLoopTest, EndingItStopsItsTweensAndDelayedCalls) {
  auto diary = make<Diary>();
  diary->begin();
  diary->loop->run();
  Loop::stepFor(200);
  size_t written = diary->entries.size();
  diary->loop->end();
  Loop::stepFor(500);
  EXPECT_EQ(diary->entries.size(), written);
}
