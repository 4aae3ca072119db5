#include "runtime/pixels/spares.h"

#include <algorithm>

#include "runtime/core/memory.h"
#include "runtime/pixels/font.h"
#include "runtime/time/loop.h"

namespace {
size_t budget = Spares::BUDGET;
constexpr uint32_t SHOWN = 100;  // milliseconds; pixels that haven't been used for that long can be freed

std::vector<Spares::Tell>& keepers() {
  static std::vector<Spares::Tell> all;
  return all;
}

// Frees the least recently used pixels until at most `wanted` bytes are in use, but keeps `stays` bytes of those that
// could be freed.
void letGo(size_t wanted, size_t stays) {
  std::vector<Spare> all;
  for (auto tell : keepers()) tell(all);
  std::erase_if(all, [](auto& one) { return clockMs() - one.used < SHOWN; });
  std::ranges::stable_sort(all, {}, &Spare::used);
  size_t rest = 0;
  for (auto& one : all) rest += one.bytes;
  bool any = false;
  for (auto& one : all) {
    if (pixelMemory <= wanted) break;
    if (rest < stays + one.bytes) continue;
    one.letGo();
    rest -= one.bytes;
    any = true;
  }
  if (any) returnFreeMemory();
}
}  // namespace

Spares::Keeper::Keeper(Tell tell) { keepers().push_back(tell); }

void Spares::keepUpTo(size_t bytes) { budget = bytes; }

void Spares::makeRoom(size_t bytes) {
  constexpr size_t STEP = 4 << 20;
  static size_t inVain = 0;  // memory in use after the last search for pixels to free
  static uint32_t searched = 0;
  size_t all = pixelMemory + bytes;
  if (all <= budget || (searched == clockMs() && all < inVain + STEP)) return;
  size_t wanted = budget * 7 / 8;
  letGo(wanted - std::min(wanted, bytes), ALWAYS);
  searched = clockMs();
  inVain = pixelMemory + bytes;
}

void Spares::letGoOfAll() {
  Font::forgetPictures();
  letGo(0, 0);
}
