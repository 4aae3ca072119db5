#pragma once
// Callbacks that can be compared: two are equal if owner and method are equal. One type serves events, drivers, timers,
// tweens, clicks and replies:
//  button->onClick(on<&MailPanel::claim>(this));
// For a single step that is never removed by name, a lambda is enough:
//  onClick(on(this, [this] { goTo(town); }));
#include <deque>
#include <functional>
#include <tuple>
#include <type_traits>
#include <vector>

#include "runtime/core/object.h"

// Logs an exception that a handler threw. Code that runs handlers calls it and continues with the next handler.
void logFailure(const std::exception& failure);

template <auto Method>
// The address of this variable identifies the method. It isn't const, because the linker may merge equal constants.
inline char methodId = 0;

struct CallbackKey {
  const void *method, *owner;
  bool operator==(const CallbackKey&) const = default;
  struct Hash {
    size_t operator()(const CallbackKey& k) const {
      return std::hash<const void*>()(k.method) * 31 + std::hash<const void*>()(k.owner);
    }
  };
};

// Identifies a callback by owner and method, whatever its arguments are. Used to stop and remove callbacks.
struct CallbackName {
  CallbackKey key{};
  Weak<Object> owner;
};

// The part of a callback that doesn't depend on its argument types. It is compiled only once, because callbacks are
// made and copied in thousands of places.
class AnyCallback {
 public:
  AnyCallback() = default;
  AnyCallback(const AnyCallback&);
  AnyCallback(AnyCallback&&) noexcept;  // leaves `other` empty
  AnyCallback& operator=(AnyCallback) noexcept;
  ~AnyCallback();

  const CallbackKey& key() const { return key_; }
  explicit operator bool() const { return alive(); }
  bool alive() const { return key_.method && (!key_.owner || !owner_.expired()); }
  operator CallbackName() const { return {key_, owner_}; }
  bool is(const CallbackName& name) const;

 protected:
  using AnyCall = void (*)();
  AnyCallback(CallbackName name, const void* object, Ref<const void> bound, bool keep, AnyCall call);

  CallbackKey key_{};  // owner is null for a free function
  Weak<Object> owner_;
  Ref<Object> keep_;
  void* object_ = nullptr;  // the owner, cast to the class of its method
  Ref<const void> bound_;
  AnyCall call_ = nullptr;
};

template <class... A>
class Callback : public AnyCallback {
 public:
  using Call = void (*)(void* object, const void* bound, A&...);
  Callback() = default;
  Callback(CallbackName name, const void* object, Ref<const void> bound, bool keep, Call call)
      : AnyCallback(std::move(name), object, std::move(bound), keep, reinterpret_cast<AnyCall>(call)) {}
  void operator()(A... a) const {
    auto held = owner_.lock();  // keeps owner and arguments alive during the call
    auto bound = bound_;
    if (key_.method && (!key_.owner || held)) reinterpret_cast<Call>(call_)(object_, bound.get(), a...);
  }
  void guarded(A... a) const {  // logs exceptions instead of throwing them
    try {
      (*this)(a...);
    } catch (const std::exception& failure) {
      logFailure(failure);
    }
  }
  friend bool operator==(const Callback& a, const Callback& b) { return a.is(b); }
};

namespace detail {
// Converts an argument that the event passes to the type of the method's parameter: directly, or by a dynamic_cast, for
// example from Event to KeyEvent.
template <class Want, class Given>
decltype(auto) fit(Given& given) {
  if constexpr (std::is_convertible_v<Given&, Want>)
    return static_cast<Want>(given);
  else
    return dynamic_cast<Want>(given);  // throws bad_cast, which the caller of the handler logs
}
template <class F>
struct Signature;
template <class R, class C, class... P>
struct Signature<R (C::*)(P...)> {
  using Params = std::tuple<P...>;
};
template <class R, class C, class... P>
struct Signature<R (C::*)(P...) const> {
  using Params = std::tuple<P...>;
};
template <class R, class... P>
struct Signature<R (*)(P...)> {
  using Params = std::tuple<P...>;
};
template <class R, class C, class... P>
struct Signature<R (C::*)(P...) noexcept> : Signature<R (C::*)(P...)> {};
template <class R, class C, class... P>
struct Signature<R (C::*)(P...) const noexcept> : Signature<R (C::*)(P...)> {};

CallbackName nameOf(const void* method, const Object* owner);  // returns an empty name if `owner` is null

template <auto Method, class T, class... Bound>
struct On {
  T* owner;
  std::tuple<Bound...> bound;  // passed before the event's own arguments; ignored when callbacks are compared
  bool keep = false;

  On kept() const {  // makes the callback keep its owner alive, for owners without another reference
    auto copy = *this;
    copy.keep = true;
    return copy;
  }

  // True if the method takes, after the bound arguments, exactly the types A..., or nothing.
  template <class... A>
  static constexpr bool takes() {
    using Params = typename Signature<decltype(Method)>::Params;
    constexpr size_t bound = sizeof...(Bound), all = std::tuple_size_v<Params>;
    if constexpr (all != bound + sizeof...(A)) {
      return all == bound;
    } else {
      return []<size_t... I>(std::index_sequence<I...>) {
        return (std::is_same_v<std::remove_cvref_t<std::tuple_element_t<bound + I, Params>>, A> && ...);
      }
      (std::index_sequence_for<A...>{});
    }
  }

  template <class... A>
  operator Callback<A...>() const {
    Ref<const void> stored;
    if constexpr (sizeof...(Bound) > 0) stored = std::make_shared<const std::tuple<Bound...>>(bound);
    return {*this, owner, std::move(stored), keep, call<A...>};
  }

  template <class... A>
  static void call(void* object, const void* bound, A&... a) {
    using Params = typename Signature<decltype(Method)>::Params;
    constexpr size_t want = std::tuple_size_v<Params> - sizeof...(Bound);
    static_assert(std::tuple_size_v<Params> >= sizeof...(Bound) && want <= sizeof...(A),
                  "the method takes more than the event gives");
    [[maybe_unused]] auto first = static_cast<const std::tuple<Bound...>*>(bound);
    if constexpr (std::tuple_size_v<Params> == 0) {  // true for most methods, for which the code below isn't compiled
      run(object);
    } else {
      auto spread = [&]<size_t... B, size_t... G>(std::index_sequence<B...>, std::index_sequence<G...>) {
        run(object, std::get<B>(*first)...,
            fit<std::tuple_element_t<sizeof...(B) + G, Params>>(std::get<G>(std::tie(a...)))...);
      };
      spread(std::index_sequence_for<Bound...>{}, std::make_index_sequence<want>{});
    }
  }

  template <class... P>
  static void run(void* object, P&&... p) {
    if constexpr (std::is_void_v<T>)
      (void)Method(std::forward<P>(p)...);
    else
      (void)(static_cast<T*>(object)->*Method)(std::forward<P>(p)...);
  }

  operator CallbackName() const {
    if constexpr (std::is_void_v<T>)
      return {{&methodId<Method>, nullptr}, {}};
    else if constexpr (std::derived_from<std::remove_const_t<T>, Object>)
      return nameOf(&methodId<Method>, owner);
    else
      // `owner` points to an interface, not to an Object.
      return nameOf(&methodId<Method>, dynamic_cast<const Object*>(owner));
  }
};

template <class Step>
struct OnStep {
  const Object* owner;
  Step step;

  template <class... A>
  static constexpr bool takes() {
    return On<&Step::operator(), const Step>::template takes<A...>();
  }
  operator CallbackName() const { return nameOf(&methodId<&Step::operator()>, owner); }

  template <class... A>
  operator Callback<A...>() const {
    auto stored = std::make_shared<const Step>(step);
    return {nameOf(&methodId<&Step::operator()>, owner), stored.get(), stored, false,
            On<&Step::operator(), const Step>::template call<A...>};
  }
};
}  // namespace detail

template <auto Method, class T, class... B>
auto on(T* owner, B... bound) {
  return detail::On<Method, T, B...>{owner, {std::move(bound)...}, false};
}
template <auto Function>
auto on() {
  return detail::On<Function, void>{nullptr, {}, false};
}
template <class Step>
// Creates a callback from a lambda, which can take the same arguments as a method. It isn't called after `owner` is
// destroyed.
auto on(const Object* owner, Step step) {
  return detail::OnStep<Step>{owner, std::move(step)};
}

// The list of callbacks behind drivers, loop phases and channels. Adding, removing and finding one takes constant time.
// Callbacks may add and remove entries while the list is being called.
template <class... A>
class Callbacks {
 public:
  bool add(Callback<A...> one) {  // returns false if the callback is already in the list, and doesn't move it
    auto at = index_.find(one.key());
    if (at != index_.end() && all_[at->second].call == one) return false;
    if (at != index_.end()) end(at);  // removes the entry of a destroyed owner that had the same address
    index_[one.key()] = all_.size();
    all_.push_back({std::move(one)});
    return true;
  }
  void remove(const CallbackName& one) {
    if (has(one)) end(index_.find(one.key));
    tidy();
  }
  bool has(const CallbackName& one) const {
    auto at = index_.find(one.key);
    return at != index_.end() && all_[at->second].call.is(one);
  }
  void clear() {
    while (!index_.empty()) end(index_.begin());
    tidy();
  }
  size_t size() const { return index_.size(); }
  // Calls all callbacks. A callback that is added during this call is first called next time. One that is removed
  // during this call isn't called any more. An exception ends only the callback that threw it.
  void operator()(A... a) {
    ++running_;
    for (size_t i = 0, count = all_.size(); i < count; ++i) {
      auto& one = all_[i];
      if (one.gone) continue;
      if (!one.call.alive())
        end(index_.find(one.call.key()));
      else
        one.call.guarded(a...);
    }
    --running_;
    tidy();
  }

 private:
  struct One {
    Callback<A...> call;
    bool gone = false;
  };
  using Index = std::unordered_map<CallbackKey, size_t, CallbackKey::Hash>;
  void end(typename Index::iterator at) {
    all_[at->second].gone = true;
    gone_.push_back(at->second);
    index_.erase(at);
  }
  void tidy() {
    if (running_ || gone_.empty()) return;
    // `ended` is destroyed at the end of this function. This may destroy the owners of the callbacks, whose destructors
    // may use this list.
    std::vector<Callback<A...>> ended;
    for (size_t i : std::exchange(gone_, {})) ended.push_back(std::move(all_[i].call));
    holes_ += ended.size();
    if (holes_ * 2 < all_.size()) return;
    std::erase_if(all_, [](auto& one) { return one.gone; });
    holes_ = 0;
    for (size_t i = 0; i < all_.size(); ++i) index_[all_[i].call.key()] = i;
  }
  std::deque<One> all_;  // a deque, because entries must not move while it grows
  Index index_;
  std::vector<size_t> gone_;
  size_t running_ = 0, holes_ = 0;
};
