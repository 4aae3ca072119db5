#pragma once
#include <atomic>
#include <cstdlib>

// For caches that have just let go of many pictures: hands the gaps back to the system, which would count them as ours.
void returnFreeMemory();

// Zeros that are about to be written from end to end: their pages come at one go, which is much quicker than one by
// one. They go back with free().
void* zerosToFill(size_t bytes);

inline std::atomic<size_t> pixelMemory;  // bytes of all pixels there are

// For a vector of pixels that gets its size once.
template <class T>
struct Zeros {
  using value_type = T;
  T* allocate(size_t count) {
    auto block = zerosToFill(count * sizeof(T));
    pixelMemory += count * sizeof(T);
    return static_cast<T*>(block);
  }
  void deallocate(T* block, size_t count) {
    pixelMemory -= count * sizeof(T);
    free(block);
  }
  void construct(T*) {}
  bool operator==(const Zeros&) const = default;
};
