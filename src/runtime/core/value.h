#pragma once
// A value of any type: plain data as in JSON, or a reference to an object. If a Value is copied, both copies share the
// same list or map.
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <ranges>
#include <string>
#include <unordered_map>
#include <variant>
#include <vector>

#include "runtime/core/object.h"

class Value {
 public:
  using List = std::vector<Value>;
  class Map {  // keeps the order of its keys; finds one in constant time
   public:
    const Value* find(const std::string& key) const;
    Value& operator[](const std::string& key);
    bool erase(const std::string& key);
    size_t size() const { return rows_.size(); }
    const auto& rows() const { return rows_; }

   private:
    size_t at(const std::string& key) const;  // returns size() if the key is missing
    std::vector<std::pair<std::string, Value>> rows_;
    std::unordered_map<std::string, size_t> index_;  // empty for small maps
  };
  enum Kind { NONE, FLAG, WHOLE, REAL, TEXT, LIST, MAP, OBJECT };

  Value() = default;
  // Defined in the .cpp, because g++ 12 wrongly warns about uninitialised strings if they are inlined.
  Value(const Value&);
  Value(Value&&) noexcept;
  Value& operator=(const Value&);
  Value& operator=(Value&&) noexcept;
  ~Value();
  Value(bool flag) : v_(flag) {}
  template <class N>
  requires(std::is_arithmetic_v<N> && !std::same_as<N, bool>) Value(N number) : v_(double(number)) {
    if constexpr (std::is_integral_v<N>) v_ = int64_t(number);
  }
  Value(const char* text);
  Value(std::string text);
  Value(List list);
  Value(Ref<Map> map);
  Value(Ref<Object> object);
  template <std::derived_from<Object> T>
  Value(Ref<T> object) : Value(Ref<Object>(std::move(object))) {}
  // Value::object({{"id", 5}, {"name", name}})
  static Value object(std::initializer_list<std::pair<std::string, Value>> rows);

  // Returns null if the text isn't JSON, and logs `name`, the line and the reason, but not the text itself.
  static Value parse(const std::string& json, const std::string& name = "JSON");
  // Returns the value as JSON, on a single line if `indent` is negative. Objects are written as maps of their fields.
  std::string json(int indent = -1) const;

  Kind kind() const { return Kind(v_.index()); }
  bool none() const { return v_.index() == 0; }
  double num(double otherwise = 0) const;    // "5" = 5, true = 1
  double number() const;                     // null and blank texts give 0, other texts that aren't numbers give NaN
  int whole(int otherwise = 0) const;        // truncated toward zero and clamped to the range of int
  int64_t big(int64_t otherwise = 0) const;  // like whole(), but with 64 bits, for ids and scores
  std::string text(std::string otherwise = {}) const;
  bool flag(bool otherwise = false) const { return none() ? otherwise : num() != 0; }
  const List& list() const&;
  List list() && { return std::as_const(*this).list(); }  // a copy, because this value is a temporary
  const Map* map() const;
  const Value& operator[](const std::string& key) const&;  // null if the key is missing, as in the overloads below
  Value operator[](const std::string& key) && { return std::as_const(*this)[key]; }
  template <std::integral N>
  Value operator[](N at) && {
    return std::as_const(*this)[at];
  }
  template <std::integral N>
  const Value& operator[](N at) const& {  // for a list: by position; for a map: by the number as text
    if (kind() == MAP) return (*this)[std::to_string(at)];
    return element(std::cmp_less(at, 0) ? SIZE_MAX : size_t(at));
  }
  // Sets a key of the map, which all copies share. Does nothing if this isn't a map.
  void set(const std::string& key, Value value) const;
  // Return the list or map itself, for larger changes. All copies of the value share it. Null if the value is of
  // another kind.
  Ref<List> sharedList() const;
  Ref<Map> sharedMap() const;
  template <class T>
  Ref<T> as() const {
    auto o = std::get_if<Ref<Object>>(&v_);
    return o ? std::dynamic_pointer_cast<T>(*o) : nullptr;
  }
  // Compares loosely, so 1 equals "1". Lists, maps and objects are equal only if they are the same object.
  friend bool operator==(const Value& a, const Value& b);

 private:
  const Value& element(size_t at) const;
  std::variant<std::monostate, bool, int64_t, double, std::string, Ref<List>, Ref<Map>, Ref<Object>> v_;
};

// Makes a list from any range, or from what `give` returns for each element.
template <std::ranges::range All, class Give = std::identity>
Value::List listOf(const All& all, const Give& give = {}) {
  Value::List list;
  for (auto&& one : all) list.emplace_back(std::invoke(give, one));
  return list;
}

// Returns the shortest text that reads back as the same number: "5", "0.1", "1e+21", "NaN".
std::string numberText(double number);
