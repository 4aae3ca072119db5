#include "runtime/core/object.h"

#include <algorithm>
#include <vector>

#include "runtime/core/callback.h"
#include "runtime/core/log.h"

namespace {
struct Services {
  std::unordered_map<std::type_index, Ref<Object>> byClass;
  std::vector<std::type_index> inOrder;  // of their making, so that the youngest can end first
};
Services& services() {
  static Services all;
  return all;
}
}  // namespace

Ref<Object> Singleton::find(std::type_index type) {
  auto at = services().byClass.find(type);
  return at == services().byClass.end() ? nullptr : at->second;
}

void Singleton::put(std::type_index type, Ref<Object> object) {
  remove(type);
  if (!object) return;
  services().byClass[type] = std::move(object);
  services().inOrder.push_back(type);
}

void Singleton::remove(std::type_index type) {
  auto at = services().byClass.find(type);
  if (at == services().byClass.end()) return;
  auto ending = std::move(at->second);  // goes last: its destructor may come back here
  services().byClass.erase(at);
  std::erase(services().inOrder, type);
}

void Singleton::clear() {
  while (!services().inOrder.empty()) remove(services().inOrder.back());
}

Ref<Object> Maker::begin(Object* fresh, const std::type_info& type, bool shared) {
  Ref<Object> object(fresh);
  if (shared) {
    if (Singleton::find(type)) throw std::logic_error(className(type) + " 只允许实例化一次！");
    Singleton::put(type, object);
  }
  try {
    object->created();
    if (!object->begun_) throw std::logic_error(className(type) + "::created() doesn't call its base");
  } catch (...) {
    if (shared && Singleton::find(type) == object) Singleton::remove(type);  // nobody shall find it half made
    throw;
  }
  return object;
}

AnyCallback::AnyCallback(CallbackName name, const void* object, Ref<const void> bound, bool keep, AnyCall call)
    : key_(name.key),
      owner_(std::move(name.owner)),
      keep_(keep ? owner_.lock() : nullptr),
      object_(const_cast<void*>(object)),
      bound_(std::move(bound)),
      call_(call) {}
AnyCallback::AnyCallback(const AnyCallback&) = default;
AnyCallback::~AnyCallback() = default;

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
  return *this;  // only now does the old one end: its owner may go with it, and come back here
}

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
