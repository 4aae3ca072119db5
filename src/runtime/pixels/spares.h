#pragma once
// The memory budget that all pixels share. Before new pixels are made, those that can be made again are freed, the
// least recently used first. Pixels in use are never freed. Of the other pixels, 32 MB always stay in memory, because
// otherwise a large battle would draw the same effects again and again.
#include <cstdint>
#include <functional>
#include <vector>

struct Spare {    // pixels that can be made again
  uint32_t used;  // clockMs() when they were last needed
  size_t bytes;
  std::function<void()> free;
};

namespace Spares {
using ListEntries = void (*)(std::vector<Spare>& into);
struct CacheRegistration {  // registers a cache, with a function that lists the pixels that the cache can free
  explicit CacheRegistration(ListEntries list);
};

constexpr size_t BUDGET = 96 << 20, ALWAYS = 32 << 20;  // bytes
void setBudget(size_t bytes);                           // replaces the budget
void makeRoom(size_t bytes);
void freeAll();  // called when the device is short of memory

// True if the program has no use for pixels that the GPU has copied. Drawings are then only turned into pixels for the
// upload, one after the other, and large pictures are freed after it if they can be created again (Pixels::free()).
inline bool gpuHasCopies = false;
}  // namespace Spares
