/*
 * Builds, moves and compares the untyped part of callbacks. A callback normally holds its owner
 * only weakly, and compares by method and owner.
 */
#include "runtime/core/callback.h"

#include "runtime/core/log.h"

// With `keep`, `keep_` is a strong reference, so the callback itself prolongs its owner's life.
AnyCallback::AnyCallback(CallbackName name, const void* object, Ref<const void> bound, bool keep, AnyCall call)
    : key_(name.key),
      owner_(std::move(name.owner)),
      keep_(keep ? owner_.lock() : nullptr),
      object_(const_cast<void*>(object)),
      bound_(std::move(bound)),
      call_(call) {}
AnyCallback::AnyCallback(const AnyCallback&) = default;
AnyCallback::~AnyCallback() = default;

// Clearing the key is what makes `other` dead, so its copied raw pointers are never called.
AnyCallback::AnyCallback(AnyCallback&& other) noexcept
    : key_(std::exchange(other.key_, {})),
      owner_(std::move(other.owner_)),
      keep_(std::move(other.keep_)),
      object_(other.object_),
      bound_(std::move(other.bound_)),
      call_(other.call_) {}

AnyCallback& AnyCallback::operator=(AnyCallback other) noexcept {
  key_ = other.key_;
  owner_.swap(other.owner_);
  keep_.swap(other.keep_);
  object_ = other.object_;
  bound_.swap(other.bound_);
  call_ = other.call_;
  // `other` now contains the previous callback, and is destroyed when this function returns. This may release the last
  // reference to the previous callback's owner, whose destructor may use this object.
  return *this;
}

// Comparing addresses isn't enough: a new object may stand where a destroyed one was. The two
// owner_before() tests also require the same ownership, and work even after the owner has expired.
bool AnyCallback::is(const CallbackName& name) const {
  return key_ == name.key && !owner_.owner_before(name.owner) && !name.owner.owner_before(owner_);
}

CallbackName detail::nameOf(const void* method, const Object* owner) {
  if (!owner) return {};
  Weak<Object> weak = const_cast<Object*>(owner)->weak_from_this();
  if (weak.expired()) throw std::logic_error("on<>() in a constructor or destructor: use created() and dispose()");
  return {{method, owner}, std::move(weak)};
}

void logFailure(const std::exception& failure) { logLine("【handler】", failure.what()); }
