#pragma once
// For caches that have just let go of many pictures: hands the gaps back to the system, which would count them as ours.
void returnFreeMemory();
