/*
 * Exercises callbacks bound to an owner, the lists that call them, and the registry of singletons.
 * The small classes at the top each provide one behaviour: a Listener counts its calls, a Service
 * can fail while it is created, and an Effect registers itself and later removes itself. The tests
 * call a list, then look at the owner's counter or at the size of the list. Owners are dropped on
 * purpose between calls, because lifetime is a main part of what is tested.
 */
#include "runtime/core/callback.h"

#include <gtest/gtest.h>

#include "runtime/core/event.h"

namespace {
struct Payload : Event {
  Payload() : Event("payload") {}
  int value = 7;
};

struct Listener : Object, IReset {
  int n = 0;
  std::string said;
  Callbacks<>* list = nullptr;
  void plain() { ++n; }
  void event(Event&) { ++n; }
  void payload(Payload& e) { n += e.value; }
  void pick(int which, const std::string& text) {
    n = which;
    said = text;
  }
  void fail() { throw std::runtime_error("no such stage"); }
  void addMore() { list->add(on<&Listener::plain>(this)); }
  void reset() override { n = 0; }
};

struct Service : Singleton {
  static inline bool broken = true;
  // The base step runs before the exception, so the failure comes when Singleton::created() has
  // already done its work for this object.
  void created() override {
    Singleton::created();
    if (broken) throw std::runtime_error("no such file");
  }
};

struct Effect : Object {  // nothing refers to an Effect except its callback in `frames`
  static inline int alive = 0;
  Callbacks<>& frames;
  int left = 2;
  explicit Effect(Callbacks<>& f) : frames(f) { ++alive; }
  ~Effect() override { --alive; }
  void created() override {
    Object::created();
    // kept() makes the callback hold its owner; without it, the result of make<Effect>(list) would
    // be destroyed at once.
    frames.add(on<&Effect::step>(this).kept());
  }
  // With left = 2, the first call leaves 1 and the second reaches 0. The callback then removes
  // itself from the list that is calling it.
  void step() {
    if (--left == 0) frames.remove(on<&Effect::step>(this));
  }
};
}  // namespace

TEST(Callback, EqualsOthersWithTheSameOwnerAndMethod) {
  auto one = make<Listener>(), other = make<Listener>();
  Callback<> a = on<&Listener::pick>(one.get(), 3, std::string("egg"));
  // Bound arguments don't count in a comparison: 3 and "egg" equal 4 and "x" here.
  EXPECT_EQ(a, Callback<>(on<&Listener::pick>(one.get(), 4, std::string("x"))));
  EXPECT_FALSE(a == Callback<>(on<&Listener::pick>(other.get(), 3, std::string("egg"))));
  EXPECT_FALSE(a == Callback<>(on<&Listener::plain>(one.get())));
  a();
  EXPECT_EQ(one->said, "egg");
  // IReset is the second base, so this owner pointer differs from the address of the Listener.
  // pick() left n at 3, so the 0 below proves that reset() ran.
  Callback<> back = on<&IReset::reset>(static_cast<IReset*>(one.get()));
  back();
  EXPECT_EQ(one->n, 0);
}

TEST(Callback, MethodsMayTakeNoEventOrACertainClass) {
  auto l = make<Listener>();
  Callbacks<Event&> list;
  list.add(on<&Listener::plain>(l.get()));
  list.add(on<&Listener::event>(l.get()));
  list.add(on<&Listener::payload>(l.get()));
  Payload e;
  list(e);
  // plain() and event() add 1 each and payload() adds 7.
  EXPECT_EQ(l->n, 9);
  Event other("other");  // the third listener only accepts a Payload: its exception must not stop the others
  list(other);
  EXPECT_EQ(l->n, 11);
}

TEST(Callback, MayBeALambdaWithAnOwner) {
  auto l = make<Listener>();
  Callbacks<Event&> list;
  int more = 2;
  auto listen = [&](Listener& to) {
    list.add(on(&to, [&to] { ++to.n; }));
    list.add(on(&to, [&to, more](Payload& e) { to.n += more * e.value; }));
  };
  // Both calls evaluate the same two lambda expressions, so their types match and only the first
  // call adds callbacks.
  listen(*l);
  listen(*l);
  EXPECT_EQ(list.size(), 2u) << "adding the same function of the same owner again has no effect";
  Payload e;
  list(e);
  // The first lambda adds 1 and the second 2 * 7 = 14.
  EXPECT_EQ(l->n, 15);
  // This resets the pointer, not the Listener, and so drops the only reference to the owner.
  l.reset();
  list(e);
  EXPECT_EQ(list.size(), 0u) << "a callback is removed when its owner is destroyed";
}

TEST(Singleton, IsntRegisteredIfItsCreationFails) {
  EXPECT_THROW(Singleton::getInstanceOrCreate<Service>(), std::runtime_error);
  EXPECT_FALSE(Singleton::hasIns<Service>());
  Service::broken = false;
  auto service = Singleton::getInstanceOrCreate<Service>();
  EXPECT_THROW(make<Service>(), std::logic_error);
  EXPECT_EQ(Singleton::getInstanceOrCreate<Service>(), service);
  Singleton::clear();
}

TEST(Callbacks, MayBeAddedAndRemovedDuringACall) {
  Callbacks<> list;
  auto l = make<Listener>();
  l->list = &list;
  list.add(on<&Listener::fail>(l.get()));
  list.add(on<&Listener::addMore>(l.get()));
  list();
  EXPECT_EQ(l->n, 0) << "callbacks that are added during a call wait for the next one";
  list();
  // The second call runs plain() once. addMore() adds it again, but an equal callback is already
  // in the list.
  EXPECT_EQ(l->n, 1);
  l.reset();
  list();
  EXPECT_EQ(list.size(), 0u) << "callbacks are removed when their owner is destroyed";

  make<Effect>(list);
  list();
  EXPECT_EQ(Effect::alive, 1) << "a registered callback keeps this owner alive";
  list();
  EXPECT_EQ(Effect::alive, 0);
}
