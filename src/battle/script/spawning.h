#pragma once
// What the two kinds of spawner share. The first makes the unit that a "monMaker" describes; its spawner places it; the
// second gives it its first push and its own figures, and brings it onto the field.
#include "runtime/core/value.h"

class BattleGround;
class BattleMon;

// None when there is no such species, or no room on the field.
BattleMon* makeSpawn(BattleGround& ground, const Value& para, const std::string& name = {});
void releaseSpawn(BattleMon& unit, const Value& para);
