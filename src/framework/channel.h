#pragma once
// Broadcasts, which any part of the program can send and receive. A channel has a name and the types of its arguments:
//   static constexpr Channel<Ref<MonsterVo>> MONSTER_MODE_CHANGE{"monsterCheck"};          // in QELEvent
//   announce(QELEvent::MONSTER_MODE_CHANGE, mon);
//   whileShown(QELEvent::MONSTER_MODE_CHANGE, on<&JxhPanel::modeChanged>(this));           // until the panel closes
//   QELEvent::TASK_CHANGE.subscribe(on<&MainMenu::tasksChanged>(this));                    // until `this` is destroyed
// A listener takes either all arguments of the channel or none; anything else doesn't compile. If an object only
// notifies its owner, or its ancestors in the display tree, use an Event instead (runtime/core/event.h).
#include <map>
#include <string_view>

#include "runtime/core/event.h"

// Stores the listeners of all channels. This class is a service, so that the listeners are removed together with the
// other services.
class GlobalBroadcast : public Singleton {
 public:
  template <class List>
  static Ref<List> listeners(std::string_view channel) {
    auto& list = getInstanceOrCreate<GlobalBroadcast>()->lists_[{channel, typeid(List)}];
    if (!list) list = std::make_shared<List>();
    return std::static_pointer_cast<List>(list);
  }

 private:
  std::map<std::pair<std::string_view, std::type_index>, Ref<void>> lists_;
};

template <class... A>
class Channel {
 public:
  constexpr explicit Channel(const char* name) : name(name) {}

  template <class Listener>
  void subscribe(const Listener& listener) const {
    static_assert(Listener::template takes<A...>(), "a listener takes all arguments of the channel, or none");
    listeners()->add(listener);
  }
  void unsubscribe(const CallbackName& listener) const { listeners()->remove(listener); }
  friend void announce(const Channel& channel, A... a) { (*channel.listeners())(a...); }

  const char* name;

 private:
  auto listeners() const { return GlobalBroadcast::listeners<Callbacks<const A&...>>(name); }
};

// A group of listeners, to channels and to events of other objects. end() removes all of them.
class Subscriptions {
 public:
  template <class... A, class Listener>
  void add(const Channel<A...>& channel, const Listener& listener) {
    channel.subscribe(listener);
    ends_.push_back([channel, name = CallbackName(listener)] { channel.unsubscribe(name); });
  }
  void add(const Ref<Dispatcher>& sender, std::string_view type, const Dispatcher::Listener& listener) {
    sender->addEventListener(type, listener);
    ends_.push_back([=, type = std::string(type)] { sender->removeEventListener(type, listener); });
  }
  void end() {
    for (auto& one : std::exchange(ends_, {})) one();
  }

 private:
  std::vector<std::function<void()>> ends_;
};
