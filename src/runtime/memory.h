#pragma once
#include <cstddef>

// For caches that have just let go of many pictures: hands the gaps back to the system, which would count them as ours.
void returnFreeMemory();

// Before a fresh block is written from end to end: its pages come at one go, which is much quicker than one by one.
void aboutToFill(void* block, size_t bytes);
