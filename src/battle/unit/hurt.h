#pragma once
// Where a change of hit points comes from, and how a blow lands.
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
  bool realAtk = false;              // defence doesn't lessen it
  bool isCrit = false;               // only how its number looks
  double pow = -1;                   // knock-back, before what the unit withstands
  std::optional<Point> origin = {};  // of the knock-back; none: the attacker's place
  bool autoFixPow = true;            // false: what is left below 0 pulls toward the origin
  uint32_t flashColor = 0xFF0000;
  int flashTime = 150;  // ms
  bool jumpNum = true;  // its number shows
};
