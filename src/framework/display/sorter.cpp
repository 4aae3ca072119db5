/*
 * Sorts by y through Locator::layerSort() and its default arguments.
 */
#include "framework/display/sorter.h"

#include "framework/display/locator.h"

void Sorter::sortContainerByY(Container& container) { Locator::layerSort(refTo(&container)); }
