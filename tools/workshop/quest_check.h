#pragma once
// Checks that players can follow the quests: the story of a place comes before its battle, commissions end in the town
// that offers them, and no character appears twice at a place.
#include "workshop/report.h"

// The tables must have been loaded into `Table`.
void checkQuestLines(const ReportInTable& report);
