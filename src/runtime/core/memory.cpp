#include "runtime/core/memory.h"

#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>
#include <cstring>
#include <new>

static constexpr size_t LARGE_PAGE = 2 << 20;

#ifdef __GLIBC__
#include <malloc.h>

// Left alone, this allocator learns to keep even the largest blocks after they were freed.
static const int largeBlocksGoBack = mallopt(M_MMAP_THRESHOLD, LARGE_PAGE);

void returnFreeMemory() { malloc_trim(0); }
#else
void returnFreeMemory() {}  // those of phones do it by themselves
#endif

void* zerosToFill(size_t bytes) {
  constexpr size_t WORTH_IT = 128 << 10;
  bool large = bytes >= LARGE_PAGE;  // then it comes fresh from the system, which has cleared it
  void* block = large ? calloc(bytes, 1) : malloc(bytes);
  if (!block) throw std::bad_alloc();
  if (bytes >= WORTH_IT) {
    static const auto page = uintptr_t(sysconf(_SC_PAGESIZE));
    auto first = (uintptr_t(block) + page - 1) / page * page, end = (uintptr_t(block) + bytes) / page * page;
    // Only advice: a system that knows neither does as it always did.
    if (large) madvise(reinterpret_cast<void*>(first), end - first, MADV_HUGEPAGE);
    madvise(reinterpret_cast<void*>(first), end - first, MADV_POPULATE_WRITE);
  }
  return large ? block : memset(block, 0, bytes);
}
