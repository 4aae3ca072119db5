#pragma once
// The random choices of the whole game. Whole numbers are rounded from a range, so its first and last number come up
// half as often as the others. The same applies to the first and last element of a list.
#include "runtime/core/geometry.h"
#include "runtime/core/value.h"

class Random {
 public:
  static int direction();  // returns 1 or −1
  static double number(double start = 0, double end = 1);
  static int integer(double start = 1, double end = 3);  // truncates both ends to whole numbers; both are possible
  static double numberWithDirection(double start, double end);
  static double integerWithDirection(double start, double end);

  template <class T>
  static T element(const std::vector<T>& array) {  // returns an empty T for an empty list
    size_t at = size_t(integer(0, double(array.size()) - 1));
    return at < array.size() ? array[at] : T();
  }
  template <class T>
  static std::vector<T> randomArr(const std::vector<T>& arr) {  // returns a shuffled copy
    std::vector<T> all;
    for (size_t at : order(arr.size())) all.push_back(arr[at]);
    return all;
  }
  // Chooses by weight: the field `valueName` of each element. If an element lacks it, the result is always an empty T.
  template <class T>
  static T elementWithChance(const std::vector<T>& array, const std::string& valueName = "value") {
    auto shuffled = randomArr(array);
    size_t at = pick(listOf(shuffled), valueName);
    return at < shuffled.size() ? shuffled[at] : T();
  }

  static Point pointWithRect(const Value& rect);  // a map with x, y, w and h
  static Point pointWithRectangle(const Rect& rect);

 private:
  static std::vector<size_t> order(size_t count);
  static size_t pick(const Value::List& shuffled, const std::string& valueName);
};

// Choices that depend only on a stored fraction (`seed`): the same fraction always gives the same result.
class SeedRandom {
 public:
  static int integer(double start = 1, double end = 3, double seed = 0);
  template <class T>
  static T element(const std::vector<T>& array, double seed) {
    size_t at = size_t(integer(0, double(array.size()) - 1, seed));
    return at < array.size() ? array[at] : T();
  }
  static double seedRandom(double seed, double num);  // returns a number from −0.5 up to, but not including, 0.5
};
