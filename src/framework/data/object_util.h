#pragma once
// Converts tables between maps and lists, and merges, copies and compares values.
#include "framework/data/array_util.h"

class ObjectUtil {
 public:
  // Returns a map of the rows by their field `mainKey`. A later row replaces an earlier one with the same key.
  static Value tableToObject(const Value::List& arr, const std::string& mainKey = "id");
  // Returns the rows of a map. They are sorted by the field `sort`, unless it is empty. `options` are those of
  // ArrayUtil::sortOn(). If `saveKey` is true, each row's key is also written into the row.
  static Value::List tableToArray(const Value& obj, const std::string& sort = "", int options = 0, bool saveKey = false,
                                  const std::string& saveMainKey = "mainKey");
  static Value combineObject(const Value::List& paras);  // merges maps; values of later maps replace earlier ones
  // These functions return deep copies, in which records become plain maps.
  static Value deepClone(const Value& obj);
  static Value deepCloneObject(const Value& obj);
  // Replaces nulls in `target` by the values from `data`.
  static void cleanNull(const Value& data, const Value& target);
  // A shallow copy: a list, a map, or a new object of the same registered class with the same fields.
  static Value clone(const Value& obj);
  static bool isPrimitiveType(const Value& o);         // true for flags, numbers and texts
  static bool equals(const Value& a, const Value& b);  // also compares the contents of lists and maps
};
