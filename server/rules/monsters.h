#pragma once
// How monsters come, grow and go.
#include "game/model/growth_attributes.h"
#include "server/keeper.h"

const GrowthAttribute& attributeNamed(const std::string& name);  // "atk"; refuses another
bool canGrow(const MonsterVo& mon, const GrowthAttribute& attribute);
void grow(MonsterVo& mon, const GrowthAttribute& attribute, double shareOfRange);

MonsterVo& hatchIn(Keeper& keeper, StackVo& stack, int type);
MonsterVo& giveAdult(Keeper& keeper, int type);  // into the first room with space, or the first of all
void enterInLibrary(const MonsterVo& adult);
int speciesKnown();

void sumBonuses(MonsterVo& mon);   // of equipment, costume and bond
Value newBonuses(MonsterVo& mon);  // the same, for a reply

MonsterVo& adultOf(Keeper& keeper, int64_t id);
