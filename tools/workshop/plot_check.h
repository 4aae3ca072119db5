#pragma once
// Checks that the quests and places of this game's own story contain what the tutorials of the first evening rely on.
// All other checks are valid for any content.
#include "workshop/report.h"

// The tables must have been loaded into `Table`.
void checkPlot(const ReportInTable& report);
