#pragma once
// Callbacks that can be compared: equal whenever owner and method are equal. One type serves events, drivers, timers,
// tweens, clicks and replies:  button->onClick(on<&MailPanel::claim>(this));
// What is a single step, and never stopped by name, can stand right there:  onClick(on(this, [this] { goTo(town); }));
#include <deque>
#include <functional>
#include <tuple>
#include <type_traits>
#include <vector>

#include "runtime/core/object.h"

// Says what went wrong in a handler; whoever runs handlers calls it and goes on with the next.
void logFailure(const std::exception& failure);

template <auto Method>
inline char methodId = 0;  // its address names the method; writable, so no linker folds it

struct CallbackKey {
  const void *method, *owner;
  bool operator==(const CallbackKey&) const = default;
  struct Hash {
    size_t operator()(const CallbackKey& k) const {
      return std::hash<const void*>()(k.method) * 31 + std::hash<const void*>()(k.owner);
    }
  };
};

// Which callback is meant, for stopping and removing: owner and method, whatever arguments it was given.
struct CallbackName {
  CallbackKey key{};
  Weak<Object> owner;
};

// All of a callback that doesn't depend on what it is given. Compiled once, since callbacks are made and copied in
// thousands of places.
class AnyCallback {
 public:
  AnyCallback() = default;
  AnyCallback(const AnyCallback&);
  AnyCallback(AnyCallback&&) noexcept;  // leaves an empty one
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

  CallbackKey key_{};  // owner empty: a free function
  Weak<Object> owner_;
  Ref<Object> keep_;
  void* object_ = nullptr;  // the owner as the class of its method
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
    auto held = owner_.lock();  // owner and arguments live at least as long as the call
    auto bound = bound_;
    if (key_.method && (!key_.owner || held)) reinterpret_cast<Call>(call_)(object_, bound.get(), a...);
  }
  void guarded(A... a) const {  // a failure is logged and ends this call alone
    try {
      (*this)(a...);
    } catch (const std::exception& failure) {
      logFailure(failure);
    }
  }
  friend bool operator==(const Callback& a, const Callback& b) { return a.is(b); }
};

namespace detail {
// Hands a method what it can take of what the event gives: nothing, the event, or the event as its own class.
template <class Want, class Given>
decltype(auto) fit(Given& given) {
  if constexpr (std::is_convertible_v<Given&, Want>)
    return static_cast<Want>(given);
  else
    return dynamic_cast<Want>(given);  // bad_cast: logged by whoever runs the handler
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

CallbackName nameOf(const void* method, const Object* owner);  // empty without an owner

template <auto Method, class T, class... Bound>
struct On {
  T* owner;
  std::tuple<Bound...> bound;  // given here, before what the event brings; not part of the identity
  bool keep = false;

  On kept() const {  // whoever stores the callback holds the owner: for what nobody else does
    auto copy = *this;
    copy.keep = true;
    return copy;
  }

  // Whether the method takes, after what is bound, exactly these, or nothing.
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
    if constexpr (std::tuple_size_v<Params> == 0) {  // most are; spares the compiler the rest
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
      return nameOf(&methodId<Method>, dynamic_cast<const Object*>(owner));  // through an interface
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
auto on(const Object* owner, Step step) {  // a lambda, which takes what a method could and ends with its owner
  return detail::OnStep<Step>{owner, std::move(step)};
}

// The list behind every driver and event: constant-time add, remove and test; safe to change while it runs.
template <class... A>
class Callbacks {
 public:
  bool add(Callback<A...> one) {  // false: it was there, and keeps its place
    auto at = index_.find(one.key());
    if (at != index_.end() && all_[at->second].call == one) return false;
    if (at != index_.end()) end(at);  // another object lived at this address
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
  void operator()(A... a) {  // added meanwhile: next time; removed meanwhile: not called; one that throws ends alone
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
    std::vector<Callback<A...>> ended;  // ends last: owners that go with it may come back to this list
    for (size_t i : std::exchange(gone_, {})) ended.push_back(std::move(all_[i].call));
    holes_ += ended.size();
    if (holes_ * 2 < all_.size()) return;
    std::erase_if(all_, [](auto& one) { return one.gone; });
    holes_ = 0;
    for (size_t i = 0; i < all_.size(); ++i) index_[all_[i].call.key()] = i;
  }
  std::deque<One> all_;  // entries stay where they are while it grows
  Index index_;
  std::vector<size_t> gone_;
  size_t running_ = 0, holes_ = 0;
};
