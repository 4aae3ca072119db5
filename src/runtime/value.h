#pragma once
// Any value that moves through the game: plain data, and objects beside it. Lists and maps are shared when copied.
#include <cstdint>
#include <string>
#include <unordered_map>
#include <variant>
#include <vector>

#include "runtime/object.h"

class Value {
 public:
  using List = std::vector<Value>;
  class Map {  // keeps the order of its keys, finds one in constant time
   public:
    const Value* find(const std::string& key) const {
      auto at = index_.find(key);
      return at == index_.end() ? nullptr : &rows_[at->second].second;
    }
    Value& operator[](const std::string& key);
    const auto& rows() const { return rows_; }

   private:
    std::vector<std::pair<std::string, Value>> rows_;
    std::unordered_map<std::string, size_t> index_;
  };

  Value() = default;
  Value(bool flag) : v_(flag) {}
  template <class N>
  requires(std::is_arithmetic_v<N> && !std::same_as<N, bool>) Value(N number) : v_(double(number)) {
    if constexpr (std::is_integral_v<N>) v_ = int64_t(number);
  }
  Value(const char* text) : v_(std::string(text)) {}
  Value(std::string text) : v_(std::move(text)) {}
  Value(List list) : v_(std::make_shared<List>(std::move(list))) {}
  Value(Ref<Map> map) : v_(std::move(map)) {}
  template <std::derived_from<Object> T>
  Value(Ref<T> object) {
    if (object) v_ = Ref<Object>(std::move(object));
  }

  static Value parse(const std::string& json);  // value.cpp: the only place that includes nlohmann
  std::string json() const;

  bool none() const { return v_.index() == 0; }
  double num(double otherwise = 0) const;    // "5" = 5, true = 1
  int whole(int otherwise = 0) const;        // cut toward zero, wrapped at 32 bits
  int64_t big(int64_t otherwise = 0) const;  // ids and scores, exact
  std::string text(std::string otherwise = {}) const;
  bool flag() const { return num() != 0; }
  const List& list() const {
    static const List empty;
    auto l = std::get_if<Ref<List>>(&v_);
    return l ? **l : empty;
  }
  const Value& operator[](const std::string& key) const {
    static const Value nothing;
    auto m = std::get_if<Ref<Map>>(&v_);
    auto f = m ? (*m)->find(key) : nullptr;
    return f ? *f : nothing;
  }
  template <std::integral N>
  const Value& operator[](N at) const {  // in a list by position, in a map by the number's text
    static const Value nothing;
    if (auto l = std::get_if<Ref<List>>(&v_))
      return std::cmp_less(at, 0) || size_t(at) >= (*l)->size() ? nothing : (**l)[size_t(at)];
    return (*this)[std::to_string(at)];
  }
  const Map* map() const {
    auto m = std::get_if<Ref<Map>>(&v_);
    return m ? m->get() : nullptr;
  }
  Map* map() { return const_cast<Map*>(std::as_const(*this).map()); }
  template <class T>
  Ref<T> as() const {
    auto o = std::get_if<Ref<Object>>(&v_);
    return o ? std::dynamic_pointer_cast<T>(*o) : nullptr;
  }
  friend bool operator==(const Value& a, const Value& b);  // objects by identity, plain values loosely: 1 == "1"

 private:
  struct Writer;
  std::variant<std::monostate, bool, int64_t, double, std::string, Ref<List>, Ref<Map>, Ref<Object>> v_;
};
inline Value& Value::Map::operator[](const std::string& key) {
  auto [at, fresh] = index_.try_emplace(key, rows_.size());
  if (fresh) rows_.emplace_back(key, Value());
  return rows_[at->second].second;
}
