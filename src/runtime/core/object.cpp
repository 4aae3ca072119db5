#include "runtime/core/object.h"

#include <algorithm>
#include <vector>

#include "runtime/core/census.h"
#include "runtime/core/log.h"

namespace {
struct Services {
  std::unordered_map<std::type_index, Ref<Object>> byClass;
  std::vector<std::type_index> inOrder;  // in the order of creation, so that the newest can be removed first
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
  // The service is destroyed at the end of this function, because its destructor may use the registry.
  auto ending = std::move(at->second);
  services().byClass.erase(at);
  std::erase(services().inOrder, type);
}

void Singleton::clear() {
  while (!services().inOrder.empty()) remove(services().inOrder.back());
}

Ref<Object> Maker::begin(Object* fresh, const std::type_info& type, bool shared) {
  Ref<Object> object(fresh);
  Census::add(object);
  if (shared) {
    if (Singleton::find(type)) throw std::logic_error(className(type) + " 只允许实例化一次！");
    Singleton::put(type, object);
  }
  try {
    object->created();
    if (!object->begun_) throw std::logic_error(className(type) + "::created() doesn't call its base");
  } catch (...) {
    // created() has failed. Removes the object from the registry, so that other code can't find it.
    if (shared && Singleton::find(type) == object) Singleton::remove(type);
    throw;
  }
  return object;
}
