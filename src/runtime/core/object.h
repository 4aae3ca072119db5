#pragma once
// Reference-counted objects, how they are made, and the registry of services, which have one instance each. All other
// code includes this file, so keep it small.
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

// The common base of everything that is reference-counted. Interfaces (IReset, IDispose) don't derive from it and have
// no data.
class Object : public std::enable_shared_from_this<Object> {
 public:
  virtual ~Object() = default;
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;

 protected:
  Object() = default;
  // Called by make() right after the constructor. An override must first call created() of its base class; otherwise
  // make() throws an exception.
  virtual void created() { begun_ = true; }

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

// A class with a single instance. From created() on, the instance can be found by its class. A service adds a static
// getIns().
class Singleton : public Object {
 public:
  template <class T>
  static Ref<T> getInstanceOrCreate();  // also for classes that aren't Singletons, such as panels
  template <class T>
  static Ref<T> create();  // always makes a new object; throws if a Singleton already has its instance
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
  // Removes the registered instance of the object's class, even if it is another object.
  static void removeInsOf(const Object& object) { remove(typeid(object)); }
  void destory() { removeInsOf(*this); }
  // Destroys all services, the newest first. Called at exit, before anything else is destroyed.
  static void clear();

 private:
  friend struct Maker;
  static Ref<Object> find(std::type_index type);
  static void put(std::type_index type, Ref<Object> object);
  static void remove(std::type_index type);
};

// Returns a counted reference to an object that is given as a pointer.
template <class T>
Ref<T> refTo(T* object) {
  return object ? std::static_pointer_cast<T>(
                      std::const_pointer_cast<Object>(static_cast<const Object*>(object)->shared_from_this()))
                : nullptr;
}

struct Maker {  // begin() does all that doesn't depend on the type, so that it is compiled only once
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
