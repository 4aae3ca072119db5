#pragma once
// A row of the item table. The members from `part` on are for equipment only.
#include "game/model/abilities.h"
#include "runtime/core/fields.h"

struct ItemRow : IFields, Abilities {
  int type = 0;
  std::string name, des, from;  // from: where players get the item
  int itemType = 0, quality = 0;
  bool sellable = false, useable = false, hideLib = false;
  int sellMoney = 0, delayDay = 0, popular = 0;
  int maxNum = 1;  // largest stack
  Value para;      // effect when used: action and arguments
  Value material;  // [{name, value}]: materials that the item gives to the forge

  int part = 0;
  Value position;    // where and how it is drawn on a monster
  Value effectMovs;  // animations on the monster that wears it
  double atkStunTime = 0, defStunTime = 0;
  int atkStunType = 1, defStunType = 1, atkPoiType = 1;
  bool canAlchemy = false;
  Value buildCore, buildMaterial;  // forge recipe
  int chance = 0;

  FIELDS(IFields, type, name, des, from, itemType, quality, sellable, useable, hideLib, sellMoney, delayDay, popular,
         maxNum, para, material, part, position, effectMovs, atkStunTime, defStunTime, atkStunType, defStunType,
         atkPoiType, canAlchemy, buildCore, buildMaterial, chance, atk, def, hp, dex, crit, atkSpd, atkVim, selfCure,
         apCostSave, deadBoom, atkStun, defStun, atkPoi, atkPoiDmg, skillCooldown, sunFire, moonHeal, thorns)
};
