#pragma once
// Access to fields by name. Each class lists its fields once, for skins, saves, table rows and copies.
#include <functional>

#include "runtime/core/value.h"

// The type of a field, and functions that access it. If `ours` is true, a skin creates a new object for the field, for
// example a button. This applies to classes that set `madeByBinder`. Otherwise the field refers to the child that the
// art contains.
struct FieldType {
  const char* name;  // "int", "Number", "String", "Boolean", "*" for any value, "Array", "object"
  const std::type_info* declared = nullptr;  // class of the object, if the field is a reference
  bool ours = false;
  Ref<Object> (*make)() = nullptr;
  Ref<Object> (*get)(const void*) = nullptr;
  bool (*put)(void*, const Ref<Object>&) = nullptr;  // returns false if the object has another class
  void (*read)(void*, const Value&) = nullptr;
  Value (*write)(const void*) = nullptr;
};

template <class T>
struct FieldTypeOf;  // specialised below for each supported type; other types don't compile
template <class T>
concept Plain = std::is_arithmetic_v<T> || std::same_as<T, std::string> || std::same_as<T, Value>;
template <class T>
T readPlain(const Value& v, const T& now) {
  if constexpr (std::same_as<T, Value>)
    return v;
  else if constexpr (std::same_as<T, std::string>)
    return v.text(now);
  else if constexpr (std::same_as<T, bool>)
    return v.flag();
  else if constexpr (std::is_integral_v<T> && sizeof(T) > sizeof(int))
    return T(v.big(int64_t(now)));
  else if constexpr (std::is_integral_v<T>)
    return T(v.whole(int(now)));
  else
    return T(v.num(double(now)));
}
template <Plain T>
struct FieldTypeOf<T> {
  static constexpr FieldType type{.name = std::same_as<T, Value>         ? "*"
                                          : std::same_as<T, std::string> ? "String"
                                          : std::same_as<T, bool>        ? "Boolean"
                                          : std::is_integral_v<T>        ? "int"
                                                                         : "Number",
                                  .read =
                                      [](void* f, const Value& v) {
                                        auto& t = *static_cast<T*>(f);
                                        if (std::same_as<T, Value> || !v.none()) t = readPlain<T>(v, t);
                                      },
                                  .write = [](const void* f) { return Value(*static_cast<const T*>(f)); }};
};
template <Plain T>
struct FieldTypeOf<std::vector<T>> {
  static constexpr FieldType type{
      .name = "Array",
      .read =
          [](void* f, const Value& v) {
            auto& t = *static_cast<std::vector<T>*>(f);
            t.clear();
            for (auto& e : v.list()) t.push_back(readPlain<T>(e, {}));
          },
      .write = [](const void* f) { return Value(listOf(*static_cast<const std::vector<T>*>(f))); }};
};
template <class T>
struct FieldTypeOf<Ref<T>> {
  static_assert(sizeof(T) > 0, "include this field's header, or list the fields in the .cpp with FIELDS_OF");
  static constexpr bool ours = requires { T::madeByBinder; };
  static Ref<Object> create() {
    if constexpr (ours && std::default_initializable<T>)
      return make<T>();
    else
      return nullptr;
  }
  static constexpr FieldType type{.name = "object",
                                  .declared = &typeid(T),
                                  .ours = ours,
                                  .make = create,
                                  .get = [](const void* f) -> Ref<Object> { return *static_cast<const Ref<T>*>(f); },
                                  .put =
                                      [](void* f, const Ref<Object>& o) {
                                        auto t = std::dynamic_pointer_cast<T>(o);
                                        if (t) *static_cast<Ref<T>*>(f) = t;
                                        return t != nullptr;
                                      },
                                  .read =
                                      [](void* f, const Value& v) {
                                        auto t = v.as<T>();
                                        if (t || v.none()) *static_cast<Ref<T>*>(f) = t;
                                      },
                                  .write = [](const void* f) { return Value(*static_cast<const Ref<T>*>(f)); }};
};
template <class T>
struct FieldTypeOf<std::vector<Ref<T>>> {  // objects of other classes are dropped, nulls are kept
  static_assert(sizeof(T) > 0, "include this field's header, or list the fields in the .cpp with FIELDS_OF");
  static constexpr FieldType type{
      .name = "Array",
      .read =
          [](void* f, const Value& v) {
            auto& list = *static_cast<std::vector<Ref<T>>*>(f);
            list.clear();
            for (auto& e : v.list())
              if (auto t = e.as<T>(); t || e.none()) list.push_back(std::move(t));
          },
      .write = [](const void* f) { return Value(listOf(*static_cast<const std::vector<Ref<T>>*>(f))); }};
};

struct FieldRef {
  template <class T>
  requires(!std::same_as<T, FieldRef>) FieldRef(T& field) : at(&field), type(&FieldTypeOf<T>::type) {}
  FieldRef(void* at, const FieldType& type) : at(at), type(&type) {}
  void* at;
  const FieldType* type;
  std::string_view name = {};  // name in the data, if it differs from the field's name
  bool rare = false;
};
// Marks a field as optional in a list of FIELDS. No error is reported if a skin or a table lacks it. A field that a
// skin lacks stays null.
template <class T>
FieldRef rare(T& field) {
  FieldRef ref(field);
  ref.rare = true;
  return ref;
}

struct Field {
  std::string_view name;
  void* at;
  const FieldType* type;
  Ref<Object> (*make)();  // creates the object for the field; makeAs() sets another class
  bool rare;
};
class FieldMap {
 public:
  void list(std::string_view names, std::initializer_list<FieldRef> refs) {
    all.reserve(all.size() + refs.size());
    for (auto& ref : refs) {
      auto name = cutName(names);
      if (name.ends_with('_')) name.remove_suffix(1);  // auto_ is "auto" in the data
      all.push_back({ref.name.empty() ? name : ref.name, ref.at, ref.type, ref.type->make, ref.rare});
    }
  }
  template <class T>
  void makeAs(std::string_view name) {
    for (auto& f : all)
      if (f.name == name) f.make = FieldTypeOf<Ref<T>>::type.make;
  }
  void drop(std::string_view name) {
    std::erase_if(all, [&](auto& field) { return field.name == name; });
  }
  const Field* find(std::string_view name) const {
    for (auto& f : all)
      if (f.name == name) return &f;
    return nullptr;
  }
  std::vector<Field> all;

 private:
  // Removes the first entry from the list of FIELDS and returns the field's name. For the entry millis(timeGet), this
  // is timeGet.
  static std::string_view cutName(std::string_view& names) {
    size_t end = 0, begin = 0;
    for (int depth = 0; end < names.size() && (depth > 0 || names[end] != ','); ++end) {
      if (names[end] == ')') --depth;
      if (names[end] == '(') ++depth;
      if (names[end] == '(' || names[end] == ' ') begin = end + 1;
    }
    auto name = names.substr(begin, end - begin);
    names.remove_prefix(std::min(end + 1, names.size()));
    return name.substr(0, name.find(')'));
  }
};

// Base of all classes that list their fields: skins, savable records, table rows. Other code uses it to access the
// fields by name.
struct IFields {
  virtual void fields(FieldMap&) {}

 protected:
  ~IFields() = default;
};
template <class T>
FieldMap fieldsOf(T& object) {
  FieldMap map;
  object.fields(map);
  return map;
}
// Called for each record that is read from a row. Used by checks; null by default.
inline std::function<void(const std::type_info& record, const FieldMap& fields, const Value& row)> recordListener;
template <std::derived_from<IFields> T>
struct FieldTypeOf<T> {  // a record inside a record
  static constexpr FieldType type{.name = "record", .read = [](void* f, const Value& v) {
                                    auto map = fieldsOf(*static_cast<T*>(f));
                                    if (recordListener) recordListener(typeid(T), map, v);
                                    for (auto& field : map.all) field.type->read(field.at, v[std::string(field.name)]);
                                  }};
};

// FIELDS begins with the direct base class. Another class further up would lose the fields of the classes in between.
#ifdef __clang__  // only g++ can check this
#define EXPECT_DIRECT_BASE(Base)
#else
template <class... Bases>
struct BaseClasses {
  template <class T>
  static constexpr bool INCLUDE = (std::same_as<Bases, T> || ...);
};
template <class T>
struct BaseClassesOf {
  using Type = BaseClasses<__direct_bases(T)...>;
};
template <class This, class Base>
constexpr bool IS_DIRECT_BASE = BaseClassesOf<std::remove_pointer_t<This>>::Type::template INCLUDE<Base>;
#define EXPECT_DIRECT_BASE(Base)                      \
  static_assert(IS_DIRECT_BASE<decltype(this), Base>, \
                "FIELDS must begin with the direct base class, or the fields of the classes in between are lost");
#endif

#define FIELDS(Base, ...)                 \
  void fields(FieldMap& to) override {    \
    EXPECT_DIRECT_BASE(Base)              \
    Base::fields(to);                     \
    to.list(#__VA_ARGS__, {__VA_ARGS__}); \
  }
#define FIELDS_IN_CPP void fields(FieldMap& to) override;
#define FIELDS_OF(Class, Base, ...)       \
  void Class::fields(FieldMap& to) {      \
    EXPECT_DIRECT_BASE(Base)              \
    Base::fields(to);                     \
    to.list(#__VA_ARGS__, {__VA_ARGS__}); \
  }
