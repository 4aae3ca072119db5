#pragma once
// Room for pixels. All of them share one budget: before new ones are made, those that can be made again go, and first
// those that were used longest ago. What is in use stays, and so do 32 MB of the rest: a large fight would otherwise
// draw the same hits anew at every blow.
#include <cstdint>
#include <functional>
#include <vector>

struct Spare {    // pixels that can be made again
  uint32_t used;  // the clock when somebody last wanted them
  size_t bytes;
  std::function<void()> letGo;
};

namespace Spares {
using Tell = void (*)(std::vector<Spare>& into);
struct Keeper {  // a cache enters itself by the function that lists what it could spare
  explicit Keeper(Tell tell);
};

constexpr size_t BUDGET = 96 << 20, ALWAYS = 32 << 20;  // bytes
void keepUpTo(size_t bytes);                            // in place of the budget
void makeRoom(size_t bytes);
void letGoOfAll();  // the device is short of memory
}  // namespace Spares
