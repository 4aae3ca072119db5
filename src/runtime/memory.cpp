#include "runtime/memory.h"

#ifdef __GLIBC__
#include <malloc.h>

// Left alone, this allocator learns to keep even the largest blocks after they were freed.
static const int largeBlocksGoBack = mallopt(M_MMAP_THRESHOLD, 2 << 20);

void returnFreeMemory() { malloc_trim(0); }
#else
void returnFreeMemory() {}  // those of phones do it by themselves
#endif
