#pragma once
// Records as the rows that a list takes.
#include "runtime/core/value.h"

template <class T>
Value rowsOf(const std::vector<T>& records) {
  return Value::List(records.begin(), records.end());
}
