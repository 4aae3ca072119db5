#pragma once
#include <cstdlib>

// For caches that have just let go of many pictures: hands the gaps back to the system, which would count them as ours.
void returnFreeMemory();

// Zeros that are about to be written from end to end: their pages come at one go, which is much quicker than one by
// one. They go back with free().
void* zerosToFill(size_t bytes);

// For a vector of numbers that gets its size once.
template <class T>
struct Zeros {
  using value_type = T;
  T* allocate(size_t count) { return static_cast<T*>(zerosToFill(count * sizeof(T))); }
  void deallocate(T* block, size_t) { free(block); }
  void construct(T*) {}
  bool operator==(const Zeros&) const = default;
};
