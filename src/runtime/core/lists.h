#pragma once
// Common operations on lists and maps.
#include <algorithm>
#include <functional>
#include <ranges>
#include <vector>

// Returns the first element whose member has the given value, or null or 0 if there is none. `member` may also be a
// function: firstWith(all, true, test) returns the first element for which test() returns true.
template <class List, class Value, class Member = std::identity>
std::ranges::range_value_t<List> firstWith(const List& all, const Value& value, Member member = {}) {
  auto at = std::ranges::find(all, value, member);
  return at == std::ranges::end(all) ? std::ranges::range_value_t<List>() : *at;
}

template <std::ranges::range List, class One>
bool holds(const List& all, const One& one) {
  return std::ranges::find(all, one) != std::ranges::end(all);
}

template <class List, class Test>
List only(List all, const Test& test) {
  std::erase_if(all, [&](auto& one) { return !std::invoke(test, one); });
  return all;
}

template <class List, class Give>
auto each(List&& all, const Give& give) {
  std::vector<std::decay_t<std::invoke_result_t<const Give&, std::ranges::range_reference_t<List>>>> given;
  for (auto&& one : all) given.push_back(std::invoke(give, one));
  return given;
}

// Returns the value under that key of a map, or 0 or an empty value if the key is missing.
template <class Map>
typename Map::mapped_type under(const Map& all, const typename Map::key_type& key) {
  auto at = all.find(key);
  return at == all.end() ? typename Map::mapped_type() : at->second;
}
