/*
 * Sums, splits and converts lists of values, and computes the sort order for the templates in the
 * header. order() returns positions instead of moving elements, so sortOn() can apply one result
 * to a list of any element type.
 */
#include "framework/data/array_util.h"

#include <numeric>

#include "framework/maths/random.h"
#include "runtime/core/clamp.h"

double ArrayUtil::countAllNum(const Value::List& arr) {
  // One text that isn't a number makes the whole sum NaN.
  return std::accumulate(arr.begin(), arr.end(), 0.0, [](double sum, auto& one) { return sum + one.number(); });
}
bool ArrayUtil::contain(const Value::List& array, const Value& value) {
  return std::find(array.begin(), array.end(), value) != array.end();
}
Value::List ArrayUtil::randomArr(const Value::List& arr) { return Random::randomArr(arr); }
Value::List ArrayUtil::getArr(const Value& obj) {
  return obj.map() ? listOf(obj.map()->rows(), [](auto& row) { return row.second; }) : Value::List();
}
void ArrayUtil::allToInt(Value::List& arr) {
  for (auto& one : arr) one = wrappedInt(one.num());
}

Value::List ArrayUtil::split(const std::string& str, const std::string& sliceStr, bool NumberValue) {
  Value::List pieces;
  for (size_t at = 0; at < str.size();) {
    // An empty separator cuts off one byte at a time. After the last separator, find() returns
    // npos, which is limited to the end of the text.
    size_t end = sliceStr.empty() ? at + 1 : std::min(str.find(sliceStr, at), str.size());
    Value piece = str.substr(at, end - at);
    // "a,,b" gives "a" and "b": at the second comma `end` equals `at`, so nothing is added.
    if (end > at) pieces.push_back(NumberValue ? Value(piece.number()) : piece);
    at = end + sliceStr.size();
  }
  return pieces;
}

// The result lists old positions in their new order: 30, 10, 20 gives 1, 2, 0.
std::vector<size_t> ArrayUtil::order(const Value::List& arr, const std::string& name, int options) {
  std::vector<size_t> places(arr.size());
  std::iota(places.begin(), places.end(), size_t(0));
  auto sortBy = [&](const auto& keys) {
    // Descending order swaps the operands instead of reversing the result, so equal keys keep
    // their order here too.
    std::stable_sort(places.begin(), places.end(),
                     [&](size_t a, size_t b) { return options & DESCENDING ? keys[b] < keys[a] : keys[a] < keys[b]; });
  };
  if (options & NUMERIC) {
    std::vector<double> keys;
    // Elements without a number are sorted as infinity, because NaN can't be sorted.
    for (auto& one : arr) {
      double key = Mapper::get(one, name).number();
      // Such elements come last in ascending order and first in descending order.
      keys.push_back(std::isnan(key) ? INFINITY : key);
    }
    sortBy(keys);
  } else {
    std::vector<std::string> keys;
    for (auto& one : arr) keys.push_back(Mapper::get(one, name).text());
    sortBy(keys);
  }
  return places;
}
