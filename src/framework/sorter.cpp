#include "framework/sorter.h"

#include <algorithm>

void Sorter::sortContainerByY(Container& container) {
  auto sorted = container.children();
  std::stable_sort(sorted.begin(), sorted.end(), [](auto& a, auto& b) { return a->y < b->y; });
  for (int i = int(sorted.size()) - 1; i >= 0; --i)
    if (container.childAt(i) != sorted[size_t(i)]) container.moveChild(sorted[size_t(i)], i);
}
