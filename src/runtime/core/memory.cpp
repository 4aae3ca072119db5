#include "runtime/core/memory.h"

#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <new>

static constexpr size_t LARGE_PAGE = 2 << 20;

#ifdef __GLIBC__
#include <malloc.h>

// By default, malloc raises this threshold when a large block is freed. It then keeps later blocks of that size instead
// of returning them to the system. Setting the threshold explicitly prevents that.
static const int largeBlocksGoBack = mallopt(M_MMAP_THRESHOLD, LARGE_PAGE);

void returnFreeMemory() { malloc_trim(0); }
#else
void returnFreeMemory() {}  // phones' allocators do this automatically
#endif

void* zerosToFill(size_t bytes) {
  constexpr size_t WORTH_IT = 128 << 10;
  bool large = bytes >= LARGE_PAGE;  // such a block comes directly from the system, which has already cleared it
  void* block = large ? calloc(bytes, 1) : malloc(bytes);
  if (!block) throw std::bad_alloc();
  if (bytes >= WORTH_IT) {
    static const auto page = uintptr_t(sysconf(_SC_PAGESIZE));
    auto first = (uintptr_t(block) + page - 1) / page * page, end = (uintptr_t(block) + bytes) / page * page;
    // Only hints: a system that doesn't support them ignores them.
    if (large) madvise(reinterpret_cast<void*>(first), end - first, MADV_HUGEPAGE);
    madvise(reinterpret_cast<void*>(first), end - first, MADV_POPULATE_WRITE);
  }
  return large ? block : memset(block, 0, bytes);
}
void freeZeros(void* block, size_t) { free(block); }
bool hasGapFor(size_t) { return true; }
