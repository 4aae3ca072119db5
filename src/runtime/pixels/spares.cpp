#include "runtime/pixels/spares.h"

#include <algorithm>

#include "runtime/core/memory.h"
#include "runtime/pixels/font.h"
#include "runtime/time/loop.h"

namespace {
size_t budget = Spares::BUDGET;
constexpr uint32_t SHOWN = 100;  // milliseconds; pixels that haven't been used for that long can be freed

std::vector<Spares::ListEntries>& caches() {
  static std::vector<Spares::ListEntries> all;
  return all;
}

// Frees the least recently used pixels until at most `wanted` bytes are in use and there is a gap for `next` bytes.
// Once there is a gap, keeps `stays` bytes of those that could be freed. Returns false if that wasn't enough.
bool freeUntil(size_t wanted, size_t next, size_t stays) {
  std::vector<Spare> all;
  for (auto list : caches()) list(all);
  std::erase_if(all, [](auto& one) { return one.bytes == 0 || clockMs() - one.used < SHOWN; });
  std::ranges::stable_sort(all, {}, &Spare::used);
  size_t rest = 0;
  for (auto& one : all) rest += one.bytes;
  bool any = false;
  for (auto& one : all) {
    if (pixelMemory <= wanted && hasGapFor(next)) break;
    if (rest < stays + one.bytes && hasGapFor(next)) continue;
    one.free();
    rest -= one.bytes;
    any = true;
  }
  if (any) returnFreeMemory();
  return pixelMemory <= wanted && hasGapFor(next);
}
}  // namespace

Spares::CacheRegistration::CacheRegistration(ListEntries list) { caches().push_back(list); }

void Spares::setBudget(size_t bytes) { budget = bytes; }

void Spares::makeRoom(size_t bytes) {
  constexpr size_t STEP = 4 << 20;
  static size_t inVain = 0;  // memory in use after the last search that didn't free enough
  static uint32_t searched = 0;
  size_t all = pixelMemory + bytes;
  if ((all <= budget && hasGapFor(bytes)) || (searched == clockMs() && all < inVain + STEP)) return;
  size_t wanted = budget * 7 / 8;
  if (freeUntil(wanted - std::min(wanted, bytes), bytes, ALWAYS)) return;
  searched = clockMs();
  inVain = pixelMemory + bytes;
}

void Spares::freeAll() {
  Font::forgetPictures();
  freeUntil(0, 0, 0);
}
