#pragma once
// A piece of a stage, by its type in the table: a brick, a wall, a chest or a creature.
#include <string>

#include "runtime/core/geometry.h"

struct BrickMonsterVo {
  explicit BrickMonsterVo(int type);

  int type;
  int hp, hpmax, atk, def;
  int skill, skillcd;  // what it shoots, and every how many ms; 0: never
  int dsk;             // what it shoots when it breaks; 0: nothing
  double skillspeed;   // of its bullets, pixels a frame
  bool wall;           // can't be damaged
  bool mon;            // a creature
  std::string ui;      // its art
  Rect rect;           // what is hit, in that art
  std::string des;     // its name
};
