#pragma once
// Sorting and searching in the display tree.
#include "runtime/display/node.h"

class Sorter {
 public:
  static void sortContainerByY(Container& container);  // lower objects are drawn in front
};

class Searcher {
 public:
  // Returns every T below the container, depth first. Doesn't search inside a match.
  template <class T>
  static std::vector<Ref<T>> searchChild(Container& container) {
    std::vector<Ref<T>> found;
    for (auto& child : container.children()) {
      if (auto match = std::dynamic_pointer_cast<T>(child))
        found.push_back(match);
      else if (auto inner = std::dynamic_pointer_cast<Container>(child))
        for (auto& deeper : searchChild<T>(*inner)) found.push_back(deeper);
    }
    return found;
  }
};
