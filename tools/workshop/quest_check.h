#pragma once
// Checks that players can follow the quests: the story of a place comes before its battle, commissions are handed in in
// their own town, and no character appears twice at a place.
#include "workshop/tell.h"

// The tables must have been loaded into `Table`.
void checkQuestLines(const TellInTable& tell);
