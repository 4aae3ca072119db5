#pragma once
// Finds, moves and sorts elements of lists by the value of a named field. An element is a map, or an object that lists
// its fields. The functions accept lists of values and lists of references. Values are compared loosely (5 equals "5"),
// and a missing field equals null.
#include <algorithm>

#include "runtime/core/mapper.h"

class ArrayUtil {
 public:
  enum SortOptions { DESCENDING = 2, NUMERIC = 16 };  // without NUMERIC, sorted as text: 10 before 9

  template <class T>
  static T getElementByValue(const std::vector<T>& array, const std::string& name, const Value& value) {
    auto at = std::find_if(array.begin(), array.end(), Having{name, value});
    return at == array.end() ? T() : *at;
  }
  template <class T>
  static T remove(std::vector<T>& array, const T& obj) {  // removes exactly this element; returns it, or an empty T
    auto at = std::find_if(array.begin(), array.end(), [&](auto& one) { return same(one, obj); });
    if (at == array.end()) return T();
    T taken = std::move(*at);
    array.erase(at);
    return taken;
  }
  template <class T>
  static std::vector<T> removeByValue(std::vector<T>& array, const std::string& paraname, const Value& value) {
    auto match = Having{paraname, value};
    auto rest = std::stable_partition(array.begin(), array.end(), [&](auto& one) { return !match(one); });
    std::vector<T> taken(std::make_move_iterator(rest), std::make_move_iterator(array.end()));
    array.erase(rest, array.end());
    return taken;
  }
  template <class T>
  static int replaceByValue(std::vector<T>& array, const std::string& paraname, const Value& value, const T& newObj) {
    auto at = std::find_if(array.begin(), array.end(), Having{paraname, value});
    if (at == array.end()) return -1;
    *at = newObj;
    return int(at - array.begin());
  }
  template <class T>
  static bool check(const std::vector<T>& arr, const std::string& paraname, const Value& paravalue) {
    return std::all_of(arr.begin(), arr.end(), Having{paraname, paravalue});
  }
  // Moves all elements whose field `para` has this value to the front, in reverse order.
  template <class T>
  static void topArr(const std::string& para, const Value& val, std::vector<T>& arr) {
    auto match = Having{para, val};
    auto rest = std::stable_partition(arr.begin(), arr.end(), match);
    std::reverse(arr.begin(), rest);
  }
  template <class T>
  static void pushByIndex(std::vector<T>& arr, int index, const std::vector<T>& elements) {
    auto at = size_t(std::max(index, 0));
    if (arr.size() < at) arr.resize(at);
    arr.insert(arr.begin() + std::ptrdiff_t(at), elements.begin(), elements.end());
  }
  // Sorts in place. Elements with equal values keep their order.
  template <class T>
  static void sortOn(std::vector<T>& arr, const std::string& name, int options = 0) {
    std::vector<T> sorted;
    for (size_t at : order(listOf(arr), name, options)) sorted.push_back(std::move(arr[at]));
    arr = std::move(sorted);
  }
  // Returns the elements of the first class, then those of the second, and so on. `sortBy` names, for each class, the
  // field by which its elements are sorted; empty: not sorted. An element belongs to the first class that matches.
  // Elements of none of the classes are omitted.
  template <class... Classes, class T>
  static std::vector<T> sortByClass(const std::vector<T>& arr, const std::vector<std::string>& sortBy,
                                    int sortOptions = 0) {
    std::vector<T> groups[sizeof...(Classes)];
    for (auto& one : arr) {
      auto object = Value(one).template as<Object>();
      size_t group = 0;
      bool known = (... || (dynamic_cast<Classes*>(object.get()) ? true : (++group, false)));
      if (known) groups[group].push_back(one);
    }
    std::vector<T> all;
    for (size_t i = 0; i < sizeof...(Classes); ++i) {
      if (i < sortBy.size() && !sortBy[i].empty()) sortOn(groups[i], sortBy[i], sortOptions);
      all.insert(all.end(), groups[i].begin(), groups[i].end());
    }
    return all;
  }

  static double countAllNum(const Value::List& arr);
  static bool contain(const Value::List& array, const Value& value);
  static Value::List randomArr(const Value::List& arr);  // returns a shuffled copy
  static Value::List getArr(const Value& obj);           // returns the values of a map
  static void allToInt(Value::List& arr);
  // Omits empty pieces. If `NumberValue` is true, the pieces are returned as numbers: a blank piece as 0, other texts
  // as NaN.
  static Value::List split(const std::string& str, const std::string& sliceStr = ",", bool NumberValue = false);

 private:
  struct Having {
    const std::string& name;
    const Value& value;
    bool operator()(const auto& element) const { return Mapper::get(Value(element), name) == value; }
  };
  static bool same(const Value& a, const Value& b) {  // 5 equals 5.0, but not "5"
    auto kind = [](const Value& one) { return one.kind() == Value::REAL ? Value::WHOLE : one.kind(); };
    return kind(a) == kind(b) && a == b;
  }
  static std::vector<size_t> order(const Value::List& arr, const std::string& name, int options);
};
