#pragma once
// A grid of fixed size. Columns and rows count from 1. A position outside the grid refers to the nearest cell.
#include <optional>

#include "runtime/core/geometry.h"
#include "runtime/core/value.h"

class Array2D : public Object {
 public:
  Array2D(int width, int height);
  const int width, height, length;
  Value::List arr;  // the cells, row by row

  Value get(int x, int y) const;
  void set(int x, int y, const Value& value);
  std::optional<Point> getRandomVoid() const;  // column and row of a random empty cell

 private:
  size_t index(int x, int y) const;
};
