#pragma once
// Counted objects, how they are made, and the registry of one-instance services. Everything else includes this, so
// keep it light.
#include <concepts>
#include <memory>
#include <stdexcept>
#include <string>
#include <typeindex>
#include <typeinfo>
#include <unordered_map>
#include <utility>

template <class T>
using Ref = std::shared_ptr<T>;
template <class T>
using Weak = std::weak_ptr<T>;

// The one root of everything that is counted. Interfaces (IReset, IDispose) have no root and no data.
class Object : public std::enable_shared_from_this<Object> {
 public:
  virtual ~Object() = default;
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;

 protected:
  Object() = default;
  virtual void created() { begun_ = true; }  // overriders call their base first; make() checks it

 private:
  friend struct Maker;
  bool begun_ = false;
};

struct IReset {
  virtual void reset() = 0;

 protected:
  ~IReset() = default;
};
struct IDispose {
  virtual void dispose() = 0;

 protected:
  ~IDispose() = default;
};

// One instance a class. Found by its own class from created() on. A service class adds a static getIns().
class Singleton : public Object {
 public:
  template <class T>
  static Ref<T> getInstanceOrCreate();  // also for classes that aren't Singletons, such as panels
  template <class T>
  static Ref<T> create();  // anew in any case; fails for a Singleton that has its instance
  template <class T>
  static bool hasIns() {
    return find(typeid(T)) != nullptr;
  }
  template <class T>
  static void removeIns() {
    remove(typeid(T));
  }
  template <class T>
  static void mappingIns(Ref<T> object) {
    put(typeid(T), std::move(object));
  }
  // Drops the entry of the object's own class, whatever object it holds.
  static void removeInsOf(const Object& object) { remove(typeid(object)); }
  void destory() { removeInsOf(*this); }
  // Ends all services, the youngest first; at exit, before anything else goes.
  static void clear();

 private:
  friend struct Maker;
  static Ref<Object> find(std::type_index type);
  static void put(std::type_index type, Ref<Object> object);
  static void remove(std::type_index type);
};

// The counted reference to an object that is at hand by pointer.
template <class T>
Ref<T> refTo(T* object) {
  return object ? std::static_pointer_cast<T>(
                      std::const_pointer_cast<Object>(static_cast<const Object*>(object)->shared_from_this()))
                : nullptr;
}

struct Maker {  // everything that doesn't need the type is compiled once
  static Ref<Object> begin(Object* fresh, const std::type_info& type, bool shared);
  template <class T, class... A>
  static Ref<T> make(bool shared, A&&... a) {
    return std::static_pointer_cast<T>(begin(new T(std::forward<A>(a)...), typeid(T), shared));
  }
};
template <class T, class... A>
Ref<T> make(A&&... a) {
  return Maker::make<T>(std::derived_from<T, Singleton>, std::forward<A>(a)...);
}
template <class T>
Ref<T> Singleton::getInstanceOrCreate() {
  auto known = find(typeid(T));
  return known ? std::static_pointer_cast<T>(known) : Maker::make<T>(true);
}
template <class T>
Ref<T> Singleton::create() {
  if constexpr (!std::derived_from<T, Singleton>) removeIns<T>();
  return Maker::make<T>(true);
}
