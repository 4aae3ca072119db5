#include "runtime/core/memory.h"

#include <emscripten.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <map>
#include <new>

void returnFreeMemory() {}  // the memory of a WebAssembly program can't shrink

// Ends the game with a message for the player, because the program can't continue without memory.
EM_JS(void, endWithoutMemory, (),
      { throw Object.assign(new Error('The program gets no more memory.'), {kind : 'memory'}); });

namespace {
const auto previousHandler = std::set_new_handler(endWithoutMemory);

constexpr size_t LARGE = 32 << 10, STEP = 4 << 10;  // bytes
size_t rounded(size_t bytes) { return (bytes + STEP - 1) / STEP * STEP; }

// An area of memory that contains only pixels. Without it, small blocks would soon lie where a large picture was freed.
// The next large picture wouldn't fit there, so the program would take more and more memory.
class Area {
 public:
  bool hasGap(size_t bytes) { return gapFor(bytes) != gaps_.end(); }

  // Returns null if there is no gap.
  char* take(size_t bytes) {
    auto gap = gapFor(bytes);
    if (gap == gaps_.end()) return nullptr;
    auto [at, size] = *gap;
    gaps_.erase(gap);
    if (size > bytes) gaps_[at + bytes] = size - bytes;
    return at;
  }

  void giveBack(char* block, size_t bytes) {
    auto next = gaps_.lower_bound(block);
    if (next != gaps_.end() && next->first == block + bytes) {
      bytes += next->second;
      next = gaps_.erase(next);
    }
    if (auto last = next; next != gaps_.begin() && (--last)->first + last->second == block)
      last->second += bytes;
    else
      gaps_[block] = bytes;
  }

  bool contains(const char* block) const { return block >= begin_ && block < begin_ + SIZE; }

 private:
  static constexpr size_t SIZE = 72 << 20;  // more than the budget of Spares, because some gaps are too small

  std::map<char*, size_t>::iterator gapFor(size_t bytes) {
    return std::find_if(gaps_.begin(), gaps_.end(), [=](auto& gap) { return gap.second >= bytes; });
  }

  char* begin_ = static_cast<char*>(operator new(SIZE));
  std::map<char*, size_t> gaps_{{begin_, SIZE}};  // address → size
};

Area& area() {
  static Area one;
  return one;
}
}  // namespace

void* zerosToFill(size_t bytes) {
  if (char* block = bytes < LARGE ? nullptr : area().take(rounded(bytes))) return memset(block, 0, bytes);
  void* block = calloc(bytes, 1);
  if (!block) endWithoutMemory();
  return block;
}

void freeZeros(void* block, size_t bytes) {
  auto at = static_cast<char*>(block);
  if (bytes >= LARGE && area().contains(at))
    area().giveBack(at, rounded(bytes));
  else
    free(block);
}

bool hasGapFor(size_t bytes) { return bytes < LARGE || area().hasGap(rounded(bytes)); }
