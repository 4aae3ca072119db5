#pragma once
// Shared by the two spawners, the "monMaker" of a unit and that of the battle. makeSpawn() creates the unit that the
// record describes. The spawner then places it. releaseSpawn() gives the unit its first push and the record's
// attributes, and adds it to the field.
#include "runtime/core/value.h"

class BattleGround;
class BattleMon;

// Returns null if the species doesn't exist or the field is full.
BattleMon* makeSpawn(BattleGround& ground, const Value& para, const std::string& name = {});
void releaseSpawn(BattleMon& unit, const Value& para);
