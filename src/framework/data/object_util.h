#pragma once
// Tables as maps and as lists, merged maps, copies and comparisons of values.
#include "framework/data/array_util.h"

class ObjectUtil {
 public:
  // Keyed by the field `mainKey`; a later row replaces an earlier one.
  static Value tableToObject(const Value::List& arr, const std::string& mainKey = "id");
  // The rows of a map, sorted on a field unless it's empty (ArrayUtil::SortOptions). `saveKey` writes each row's key
  // into the row itself.
  static Value::List tableToArray(const Value& obj, const std::string& sort = "", int options = 0, bool saveKey = false,
                                  const std::string& saveMainKey = "mainKey");
  static Value combineObject(const Value::List& paras);  // later maps win
  // Both copy in depth, and records come back as plain maps.
  static Value deepClone(const Value& obj);
  static Value deepCloneObject(const Value& obj);
  static void cleanNull(const Value& data, const Value& target);  // what target lacks, it takes from data
  // One level deep: a list, a map, or a new object of the same registered class with the same fields.
  static Value clone(const Value& obj);
  static bool isPrimitiveType(const Value& o);         // flags, numbers and texts
  static bool equals(const Value& a, const Value& b);  // in depth
};
