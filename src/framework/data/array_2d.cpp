/*
 * Keeps the grid in one flat list and converts between positions in it and columns and rows that
 * count from 1.
 */
#include "framework/data/array_2d.h"

#include "framework/maths/random.h"

Array2D::Array2D(int width, int height)
    : width(width), height(height), length(width * height), arr(size_t(std::max(length, 0))) {}

size_t Array2D::index(int x, int y) const {
  // With 4 columns and 3 rows, (2, 3) is at 1 + 2 * 4 = 9, and (9, 3) is limited to (4, 3), at 11.
  return size_t(std::max(std::min(x, width), 1) - 1 + (std::max(std::min(y, height), 1) - 1) * width);
}
// A grid without cells has no nearest cell, so index() must not be used.
Value Array2D::get(int x, int y) const { return arr.empty() ? Value() : arr[index(x, y)]; }
void Array2D::set(int x, int y, const Value& value) {
  if (!arr.empty()) arr[index(x, y)] = value;
}
std::optional<Point> Array2D::getRandomVoid() const {
  std::vector<Point> cells;
  for (int i = 0; i < length; ++i)
    if (arr[size_t(i)].none()) cells.push_back({double(i % width + 1), double(i / width + 1)});
  if (cells.empty()) return {};
  return Random::element(cells);
}
