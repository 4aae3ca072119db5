#pragma once
#include <atomic>
#include <cstddef>

// Returns free memory to the system, which would otherwise still count it as used by the game. Called by caches that
// have just freed many pictures.
void returnFreeMemory();

// Returns zeroed memory for pixels, which will be written completely. Its pages are mapped all at once, which is much
// faster than one by one.
void* zerosToFill(size_t bytes);
void freeZeros(void* block, size_t bytes);
// True if zerosToFill() finds a place for this size without taking more memory from the system. Always true on systems
// to which the program can return memory.
bool hasGapFor(size_t bytes);

inline std::atomic<size_t> pixelMemory;  // total size of all pixels in memory

// Allocator for a vector of pixels that gets its size only once.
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
    freeZeros(block, count * sizeof(T));
  }
  void construct(T*) {}
  bool operator==(const Zeros&) const = default;
};
