#pragma once
// Whether quests and places of this game's own plot hold what the lessons of its first evening count on. The other
// checks hold for any content.
#include "workshop/tell.h"

// Once `Table` holds the tables. Tells the table, the place in it and the fault.
void checkPlot(const TellInTable& tell);
