#pragma once
// Whether players can follow the quests: each tale before its fight, each commission where its town's board sends them,
// and nobody twice at a place.
#include "workshop/tell.h"

// Once `Table` holds the tables. Tells the table, the place in it and the fault.
void checkQuestLines(const TellInTable& tell);
