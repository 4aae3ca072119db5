#pragma once
// Any value that moves through the game: plain data, and objects beside it. Lists and maps are shared when copied.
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
  class Map {  // keeps the order of its keys, finds one in constant time
   public:
    const Value* find(const std::string& key) const;
    Value& operator[](const std::string& key);
    bool erase(const std::string& key);
    size_t size() const { return rows_.size(); }
    const auto& rows() const { return rows_; }

   private:
    size_t at(const std::string& key) const;  // size() when it isn't there
    std::vector<std::pair<std::string, Value>> rows_;
    std::unordered_map<std::string, size_t> index_;  // empty while the map is small
  };
  enum Kind { NONE, FLAG, WHOLE, REAL, TEXT, LIST, MAP, OBJECT };

  Value() = default;
  Value(const Value&);  // in the source file: inlined, g++ 12 warns falsely of unset texts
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

  // None, and one log line with `name`, line and reason, for a text that isn't JSON. The text itself isn't logged.
  static Value parse(const std::string& json, const std::string& name = "JSON");
  std::string json(int indent = -1) const;  // below 0: compact. Objects are written as their fields.

  Kind kind() const { return Kind(v_.index()); }
  bool none() const { return v_.index() == 0; }
  double num(double otherwise = 0) const;    // "5" = 5, true = 1
  double number() const;                     // blank and none = 0, NaN for what is no number
  int whole(int otherwise = 0) const;        // cut toward zero; what is too large stays at the largest
  int64_t big(int64_t otherwise = 0) const;  // ids and scores, exact
  std::string text(std::string otherwise = {}) const;
  bool flag(bool otherwise = false) const { return none() ? otherwise : num() != 0; }
  const List& list() const&;
  List list() && { return std::as_const(*this).list(); }  // of a passing value: a copy, which lasts
  const Map* map() const;
  const Value& operator[](const std::string& key) const&;  // none when it isn't there, here and below
  Value operator[](const std::string& key) && { return std::as_const(*this)[key]; }
  template <std::integral N>
  Value operator[](N at) && {
    return std::as_const(*this)[at];
  }
  template <std::integral N>
  const Value& operator[](N at) const& {  // in a list by position, in a map by the number's text
    if (kind() == MAP) return (*this)[std::to_string(at)];
    return element(std::cmp_less(at, 0) ? SIZE_MAX : size_t(at));
  }
  // Writes a row of the map, which all copies share; other kinds stay as they are.
  void set(const std::string& key, Value value) const;
  // To change more of what all copies share; none for other kinds.
  Ref<List> sharedList() const;
  Ref<Map> sharedMap() const;
  template <class T>
  Ref<T> as() const {
    auto o = std::get_if<Ref<Object>>(&v_);
    return o ? std::dynamic_pointer_cast<T>(*o) : nullptr;
  }
  friend bool operator==(const Value& a, const Value& b);  // loosely: 1 == "1"; lists, maps and objects by identity

 private:
  const Value& element(size_t at) const;
  std::variant<std::monostate, bool, int64_t, double, std::string, Ref<List>, Ref<Map>, Ref<Object>> v_;
};

// Any range as a list, or what `give` tells of each.
template <std::ranges::range All, class Give = std::identity>
Value::List listOf(const All& all, const Give& give = {}) {
  Value::List list;
  for (auto&& one : all) list.emplace_back(std::invoke(give, one));
  return list;
}

// The shortest text that reads back as the same number: "5", "0.1", "1e+21", "NaN".
std::string numberText(double number);
