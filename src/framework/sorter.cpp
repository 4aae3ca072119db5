/*
 * Forwards the sorting of a container to Locator, as a Ref.
 */
#include "framework/sorter.h"

#include "framework/locator.h"

void Sorter::sortContainerByY(Container& container) { Locator::layerSort(refTo(&container)); }
