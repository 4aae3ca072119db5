#pragma once
// Order and search in the display tree.
#include "runtime/display/node.h"

class Sorter {
 public:
  static void sortContainerByY(Container& container);  // what stands lower is drawn in front
};

class Searcher {
 public:
  // Every T below the container, depth first; the search doesn't go on inside a match.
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
