#include "runtime/memory.h"

#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>

#ifdef __GLIBC__
#include <malloc.h>

// Left alone, this allocator learns to keep even the largest blocks after they were freed.
static const int largeBlocksGoBack = mallopt(M_MMAP_THRESHOLD, 2 << 20);

void returnFreeMemory() { malloc_trim(0); }
#else
void returnFreeMemory() {}  // those of phones do it by themselves
#endif

void aboutToFill(void* block, size_t bytes) {
  constexpr size_t WORTH_IT = 128 << 10, LARGE_PAGE = 2 << 20;
  if (bytes < WORTH_IT) return;
  static const auto page = uintptr_t(sysconf(_SC_PAGESIZE));
  auto first = (uintptr_t(block) + page - 1) / page * page, end = (uintptr_t(block) + bytes) / page * page;
  // Only advice: a system that knows neither does as it always did.
  if (bytes >= LARGE_PAGE) madvise(reinterpret_cast<void*>(first), end - first, MADV_HUGEPAGE);
  madvise(reinterpret_cast<void*>(first), end - first, MADV_POPULATE_WRITE);
}
