#pragma once
// Checks the records of battles. For example, units that join later must come in from the edge, and scripts may only
// refer to existing units.
#include "runtime/core/value.h"
#include "workshop/report.h"

// Reports the errors in all battles of a table.
void checkFights(const Value& table, const Report& report);
