#pragma once
// Names and descriptions of the elements. Battles read from monster_setting which element beats which.
#include <string>

class MonsterElement {
 public:
  static constexpr int WATER = 1, FIRE = 2, GROUND = 3, WIND = 4, NONE = 5;
  static std::string getElementName(int element);
  static std::string elementDesDic(int element);   // says which elements this one beats, and which beat it
  static std::string elementBossDes(int element);  // says which element does more damage to a boss of this element
  static std::string getElementTip(int element);
};
