#pragma once
// A piece of a stage: a brick, a wall, a chest or a creature. Its values come from the table.
#include <string>

#include "runtime/core/geometry.h"

struct BrickMonsterVo {
  explicit BrickMonsterVo(int type);

  int type;
  int hp, hpmax, atk, def;
  int skill, skillcd;  // the type of its shots, and the ms between two shots (0: it never shoots)
  int dsk;             // the type of its shot when it breaks; 0: none
  double skillspeed;   // speed of its bullets in px per frame
  bool wall;           // true: can't be damaged
  bool mon;            // true: a creature
  std::string ui;      // name of its art class
  Rect rect;           // the area that can be hit, relative to the drawing
  std::string des;     // name shown to the player
};
