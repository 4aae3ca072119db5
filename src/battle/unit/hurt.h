#pragma once
// Sources of damage and healing, and the options of a hit.
#include <optional>

#include "runtime/core/geometry.h"

struct DamageType {
  enum {
    NONE,
    SKILL,
    BASE_ATTACK,
    THORNS,
    GROUND,
    DEAD_BOOM,
    SUN_FIRE,
    CHEAT,
    BUFF_POI,
    CONTROLLER_POI,
    SELF_SKILL,
    VIM,
    CONTROLLER_CURE,
    MOON_HEAL,
    BUFF_CURE
  };
};

struct Hurt {
  bool realAtk = false;              // defence doesn't reduce the damage
  bool isCrit = false;               // only changes how the number looks
  double pow = -1;                   // knock-back, before the unit's resistance is subtracted
  std::optional<Point> origin = {};  // where the knock-back comes from; unset: the attacker's place
  bool autoFixPow = true;            // false: if the remaining knock-back is negative, it pulls towards the origin
  uint32_t flashColor = 0xFF0000;
  int flashTime = 150;  // ms
  bool jumpNum = true;  // shows the damage as a number
};
