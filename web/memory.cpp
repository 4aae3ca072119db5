#include "runtime/core/memory.h"

#include <cstdlib>
#include <new>

void returnFreeMemory() {}  // a page's program never gets smaller

void* zerosToFill(size_t bytes) {
  void* block = calloc(bytes, 1);
  if (!block) throw std::bad_alloc();
  return block;
}
