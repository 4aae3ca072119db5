// Events, the frame event and timers.
#include <gtest/gtest.h>

#include "runtime/display/node.h"
#include "runtime/time/loop.h"
#include "runtime/time/timer.h"

namespace {
struct EventListener : Object {
  std::string log;
  Ref<Dispatcher> on;
  void say(const std::string& what) { log += what; }
  void a(Event&) { log += 'a'; }
  void b(Event&) { log += 'b'; }
  void stop(Event& e) { e.stop(); }
  void stopAll(Event& e) { e.stopAll(); }
  void cancel(Event& e) { e.cancelDefault(); }
  void change(Event& e) {  // drops b, adds a
    on->removeEventListener(e.type, ::on<&EventListener::b>(this));
    on->addEventListener(e.type, ::on<&EventListener::a>(this));
  }
  std::string taken() { return std::exchange(log, {}); }
};
}  // namespace

TEST(Event, TravelsDownAndUpAndCanBeStopped) {
  auto top = make<Container>(), middle = make<Container>(), leaf = make<Container>();
  top->addChild(middle);
  middle->addChild(leaf);
  auto l = make<EventListener>();
  auto say = [&](const char* what) { return on<&EventListener::say>(l.get(), std::string(what)); };
  // One owner and method a node and phase; arguments don't make another.
  top->addEventListener("tap", say("T"), true);
  top->addEventListener("tap", say("t"));
  leaf->addEventListener("tap", say("L"), true);
  leaf->addEventListener("tap", say("l"));
  leaf->addEventListener("tap", say("again"), false, 9);
  struct {
    Ref<Container> at;
    Dispatcher::Listener extra;
    int priority;
    bool capture, bubbles;
    const char* heard;
  } cases[] = {
      {leaf, {}, 0, false, true, "TLlt"},
      {leaf, {}, 0, false, false, "TLl"},
      {middle, on<&EventListener::stop>(l.get()), 0, true, true, "T"},
      {leaf, on<&EventListener::stop>(l.get()), 1, true, true, "TLl"},  // the rest of this node still hears it
      {leaf, on<&EventListener::stopAll>(l.get()), 1, false, true, "TL"},
  };
  for (auto& c : cases) {
    if (c.extra) c.at->addEventListener("tap", c.extra, c.capture, c.priority);
    leaf->dispatchEvent(Event("tap", c.bubbles));
    if (c.extra) c.at->removeEventListener("tap", c.extra, c.capture);
    EXPECT_EQ(l->taken(), c.heard);
  }
  leaf->addEventListener("tap", on<&EventListener::cancel>(l.get()));
  EXPECT_TRUE(leaf->dispatchEvent(Event("tap", false, false)));
  EXPECT_FALSE(leaf->dispatchEvent(Event("tap", false, true)));
}

TEST(Event, ListenersMayChangeWhileItIsSent) {
  auto d = make<Timer>(1);
  auto l = make<EventListener>();
  l->on = d;
  d->addEventListener("x", on<&EventListener::b>(l.get()), false, -1);
  d->addEventListener("x", on<&EventListener::change>(l.get()));
  d->dispatchEvent("x");
  EXPECT_EQ(l->taken(), "") << "b was removed, a comes with the next one";
  d->dispatchEvent("x");
  EXPECT_EQ(l->taken(), "a");
}

TEST(Event, FramesReachWhoListensOnTheStageOrOff) {
  auto node = make<Container>();
  auto l = make<EventListener>();
  l->on = node;
  for (int round = 0; round < 2; ++round) {
    node->addEventListener(Event::ENTER_FRAME, on<&EventListener::b>(l.get()));
    Loop::step();
    Loop::step();
    EXPECT_EQ(l->taken(), "bb");
    node->removeEventListener(Event::ENTER_FRAME, on<&EventListener::b>(l.get()));
    Loop::step();
    EXPECT_EQ(l->taken(), "");
  }
}

TEST(Timer, TicksCountsAndChangesWhileItRuns) {
  auto l = make<EventListener>();
  auto t = make<Timer>(100, 3);
  t->addEventListener(Timer::TIMER, on<&EventListener::a>(l.get()));
  t->addEventListener(Timer::TIMER_COMPLETE, on<&EventListener::b>(l.get()));
  t->start();
  Loop::step(99);
  t->start();  // goes on as it was
  Loop::step(1);
  EXPECT_EQ(l->taken(), "a");
  t->delay(30);
  Loop::step(30);
  EXPECT_EQ(l->taken(), "a");
  EXPECT_EQ(t->currentCount(), 2);
  t->stop();
  Loop::step(500);
  t->start();
  Loop::step(30);
  EXPECT_EQ(l->taken(), "ab");
  EXPECT_FALSE(t->running());
  t->reset();
  t->start();
  Loop::stepFor(120);
  EXPECT_EQ(l->taken(), "aaab");
}
