#pragma once
// Gives monsters to a keeper and improves their values.
#include "game/model/growth_attributes.h"
#include "server/keeper.h"

const GrowthAttribute& attributeNamed(const std::string& name);  // such as "atk"; refuses unknown names
bool canGrow(const MonsterVo& mon, const GrowthAttribute& attribute);
void grow(MonsterVo& mon, const GrowthAttribute& attribute, double shareOfRange);

MonsterVo& hatchIn(Keeper& keeper, StackVo& stack, int type);
MonsterVo& giveAdult(Keeper& keeper, int type);  // uses the first room with space, or the first room if all are full
void enterInLibrary(const MonsterVo& adult);
int speciesKnown();

void sumBonuses(MonsterVo& mon);   // updates the bonuses of equipment, costume and bond
Value newBonuses(MonsterVo& mon);  // like sumBonuses(), and returns the bonuses for the reply

MonsterVo& adultOf(Keeper& keeper, int64_t id);
