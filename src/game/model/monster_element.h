#pragma once
// Names of the elements and what beats what, for display. Battles read the counters of the monster settings.
#include <string>

class MonsterElement {
 public:
  static constexpr int WATER = 1, FIRE = 2, GROUND = 3, WIND = 4, NONE = 5;
  static std::string getElementName(int element);
  static std::string elementDesDic(int element);   // what beats what
  static std::string elementBossDes(int element);  // what hurts a boss of that element more
  static std::string getElementTip(int element);
};
