#include "runtime/core/memory.h"

#include <cstdlib>
#include <new>

void returnFreeMemory() {}  // the memory of a WebAssembly program can't shrink

void* zerosToFill(size_t bytes) {
  void* block = calloc(bytes, 1);
  if (!block) throw std::bad_alloc();
  return block;
}
