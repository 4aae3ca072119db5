// Events that pass through the display tree, and the event that is sent in every frame.
#include <gtest/gtest.h>

#include "runtime/display/node.h"
#include "runtime/time/loop.h"

namespace {
// Its methods append letters or texts to one log, so a test reads which listeners ran, and in what
// order, from a single string.
struct EventListener : Object {
  std::string log;
  Ref<Dispatcher> on;
  void say(const std::string& what) { log += what; }
  void a(Event&) { log += 'a'; }
  void b(Event&) { log += 'b'; }
  void stop(Event& e) { e.stop(); }
  void stopAll(Event& e) { e.stopAll(); }
  void cancel(Event& e) { e.cancelDefault(); }
  void change(Event& e) {  // removes b and adds a
    on->removeEventListener(e.type, ::on<&EventListener::b>(this));
    on->addEventListener(e.type, ::on<&EventListener::a>(this));
  }
  // Empties the log while returning it, so the next case starts from nothing.
  std::string taken() { return std::exchange(log, {}); }
};
}  // namespace

// In the first row the event goes down to the leaf and back up. T is the top's capture listener, L
// and l are the leaf's own two, and t is the top's bubbling one. "again" has the same owner,
// method and phase as "l", so it is never heard.
TEST(Event, PassesThroughCaptureAndBubblingUntilStopped) {
  auto top = make<Container>(), middle = make<Container>(), leaf = make<Container>();
  top->addChild(middle);
  middle->addChild(leaf);
  auto l = make<EventListener>();
  auto say = [&](const char* what) { return on<&EventListener::say>(l.get(), std::string(what)); };
  // A node has one listener for each owner, method and phase. Other arguments don't make another listener.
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
      {leaf, on<&EventListener::stop>(l.get()), 1, true, true, "TLl"},  // the node's other listeners are still called
      {leaf, on<&EventListener::stopAll>(l.get()), 1, false, true, "TL"},
  };
  for (auto& c : cases) {
    // Priority 1 puts the extra listener before "l". After stop() the leaf still logs l but the
    // top doesn't log t, while stopAll() silences l too.
    if (c.extra) c.at->addEventListener("tap", c.extra, c.capture, c.priority);
    leaf->dispatchEvent(Event("tap", c.bubbles));
    if (c.extra) c.at->removeEventListener("tap", c.extra, c.capture);
    EXPECT_EQ(l->taken(), c.heard);
  }
  // The result is false only for the event whose third argument is true, though both meet the same
  // cancelling listener.
  leaf->addEventListener("tap", on<&EventListener::cancel>(l.get()));
  EXPECT_TRUE(leaf->dispatchEvent(Event("tap", false, false)));
  EXPECT_FALSE(leaf->dispatchEvent(Event("tap", false, true)));
}

TEST(Event, ListenersMayBeAddedAndRemovedDuringDispatch) {
  auto d = make<Container>();
  auto l = make<EventListener>();
  l->on = d;
  // The priority of -1 places b after change(), which can then remove it before its turn.
  d->addEventListener("x", on<&EventListener::b>(l.get()), false, -1);
  d->addEventListener("x", on<&EventListener::change>(l.get()));
  d->dispatchEvent("x");
  EXPECT_EQ(l->taken(), "") << "b was removed before its turn, and a is first called for the next event";
  // Here change() adds a again while a is already registered, and a still runs once.
  d->dispatchEvent("x");
  EXPECT_EQ(l->taken(), "a");
}

TEST(Event, NodesOffTheStageReceiveFrameEvents) {
  auto node = make<Container>();
  auto l = make<EventListener>();
  l->on = node;
  // The node is never added to the stage. The second round shows that listening works again after
  // a removal.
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
